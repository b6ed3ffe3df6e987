import { isValidElement, useImperativeHandle, useState, type ReactElement, type Ref } from 'react';
import {
  Image,
  LayoutAnimation,
  Platform,
  Pressable,
  StyleSheet,
  View,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';

import { Text } from '../Text';
import { theme } from '../theme';
import { Arrow } from './Arrow';

export interface AccordionItem {
  name: string;
  description: string;
  /** The source of a picture, or an element. */
  image?: ImageSourcePropType | ReactElement;
  onOpen?: () => void;
  onClose?: () => void;
  iconStyle?: StyleProp<ImageStyle>;
  titleStyle?: StyleProp<TextStyle>;
  descriptionStyle?: StyleProp<TextStyle>;
  arrowStyle?: StyleProp<ViewStyle>;
  separatorStyle?: StyleProp<ViewStyle>;
  rowContainerStyle?: StyleProp<ViewStyle>;
}

export interface AccordionRowHandle {
  /** Opens or closes the row without calling `onOpen` or `onClose`. */
  changeStatus(isOpen: boolean): void;
}

export function AccordionRow({ ref, animate, ...item }: AccordionItem & { ref?: Ref<AccordionRowHandle>; animate?: boolean }) {
  const { name, description, image, onOpen, onClose } = item;
  const [isOpen, setIsOpen] = useState(false);
  useImperativeHandle(
    ref,
    () => ({
      changeStatus: (next) => {
        if (animate) {
          LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
        }
        setIsOpen(next);
      },
    }),
    [animate],
  );
  const toggle = () => {
    (isOpen ? onClose : onOpen)?.();
    setIsOpen(!isOpen);
  };
  return (
    <View style={item.rowContainerStyle}>
      <Pressable
        accessibilityRole="button"
        aria-expanded={isOpen}
        onPress={toggle}
        style={({ pressed }) => [styles.header, pressed && styles.pressed]}
      >
        {isValidElement(image) || !image ? image : <Image source={image as ImageSourcePropType} style={[styles.icon, item.iconStyle]} />}
        <Text style={[styles.title, item.titleStyle]}>{name}</Text>
        <Arrow isUp={isOpen} style={item.arrowStyle} />
      </Pressable>
      <View aria-hidden={!isOpen} style={[styles.fold, isOpen ? styles.open : styles.closed, animate && styles.animated]}>
        <View style={styles.folded}>
          <Text style={[styles.description, item.descriptionStyle]}>{description}</Text>
        </View>
      </View>
      <View style={[styles.separator, item.separatorStyle]} />
    </View>
  );
}

/** Styles that only apply in the browser. CSS can animate the size of a grid row, but not a height that depends on the content. */
const web = (style: object): ViewStyle | undefined => (Platform.OS === 'web' ? style : undefined);

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12 },
  pressed: { opacity: 0.6 },
  icon: { width: 24, height: 24 },
  title: { flex: 1, marginHorizontal: 8, fontSize: 16, lineHeight: 22, color: theme.colors.dusk2 },
  fold: { overflow: 'hidden', ...web({ display: 'grid' }) },
  open: { ...web({ gridTemplateRows: '1fr' }) },
  closed: { ...(web({ gridTemplateRows: '0fr', visibility: 'hidden' }) ?? { height: 0 }) },
  animated: { ...web({ transitionProperty: 'grid-template-rows, visibility', transitionDuration: '200ms' }) },
  folded: { minHeight: 0, overflow: 'hidden' },
  description: { marginLeft: 50, marginRight: 20, paddingBottom: 15, fontSize: 14, lineHeight: 22, color: theme.colors.dusk2 },
  separator: { height: 1, backgroundColor: theme.colors.dusk2, opacity: 0.2 },
});
