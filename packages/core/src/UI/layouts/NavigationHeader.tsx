import { APPBAR_HEIGHT, getTheme } from '@kelvo/theme';
import { Component, type ReactNode } from 'react';
import { StyleSheet, View, type ImageStyle, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../buttons';
import { Touchable } from '../buttons/Touchable';
import { Picture, type PictureSource } from '../icons';
import { testConstants } from '../testIds';
import { Text } from '../text';
import { BackImage } from './BackImage';
import { SafeAreaViewWithInsets } from './SafeAreaViewWithInsets';

interface HeaderButtonContent {
  /** The misspelled name is used by all screens. */
  accessibilitytLabel?: string;
  testID?: string;
  iconSource?: PictureSource;
  text?: string;
  textStyle?: StyleProp<TextStyle>;
}

export interface HeaderLeftButton extends HeaderButtonContent {
  isBackButton?: boolean;
  onLeftButtonPress?: () => void;
  leftButtonStyle?: StyleProp<ViewStyle & ImageStyle>;
  leftButtonContainerStyle?: StyleProp<ViewStyle>;
}

export interface HeaderRightButton extends HeaderButtonContent {
  onRightButtonPress?: () => void;
  disabled?: boolean;
  rightButtonStyle?: StyleProp<ImageStyle>;
  rightButtonContainerStyle?: StyleProp<ViewStyle>;
}

export interface NavigationHeaderProps {
  /** If this is an empty string, `children` are shown instead of a title. */
  title?: string;
  children?: ReactNode;
  numberOfLines?: number;
  leftButton?: HeaderLeftButton;
  rightButton?: HeaderRightButton;
  hasWhiteBackground?: boolean;
  headerStyle?: StyleProp<ViewStyle>;
  bodyStyle?: StyleProp<ViewStyle>;
  titleStyle?: StyleProp<TextStyle>;
  /** Adds a padding for the notch. Defaults to true. */
  safe?: boolean;
  /** Makes the header re-render with its parent even if no prop has changed. */
  shouldUpdate?: boolean;
}

const isSame = (a: object, b: object) => {
  const [entries, other] = [Object.entries(a), new Map<string, unknown>(Object.entries(b))];
  return entries.length === other.size && entries.every(([name, value]) => other.has(name) && Object.is(value, other.get(name)));
};

/** A header bar with a title and up to two buttons. Its texts ignore the system's text size, because all of them share one line. */
export class NavigationHeader extends Component<NavigationHeaderProps> {
  static defaultProps = { safe: true };

  override shouldComponentUpdate(next: NavigationHeaderProps) {
    return this.props.shouldUpdate === true || !isSame(this.props, next);
  }

  override render() {
    const { safe, headerStyle, leftButton, rightButton, numberOfLines, hasWhiteBackground = false } = this.props;
    const barStyle = [styles.bar, { backgroundColor: getTheme().colors.primary }, headerStyle];
    const row = (
      <View style={styles.row}>
        <Body {...this.props} />
        <LeftSlot button={leftButton} numberOfLines={numberOfLines} hasWhiteBackground={hasWhiteBackground} />
        <RightSlot button={rightButton} />
      </View>
    );
    return safe ? (
      <SafeAreaViewWithInsets edges={['top', 'left', 'right']} style={barStyle}>
        {row}
      </SafeAreaViewWithInsets>
    ) : (
      <View style={barStyle}>{row}</View>
    );
  }
}

function Body({ title, children, bodyStyle, titleStyle, numberOfLines }: NavigationHeaderProps) {
  if (title === '') {
    return children ? <View style={[styles.body, bodyStyle]}>{children}</View> : null;
  }
  return (
    <View style={[styles.body, bodyStyle]}>
      <Text
        accessibilityRole="header"
        maxFontSizeMultiplier={1}
        numberOfLines={numberOfLines ?? 2}
        style={[styles.title, { fontFamily: getTheme().fonts.semibold }, titleStyle]}
      >
        {title}
      </Text>
    </View>
  );
}

function LeftSlot({
  button,
  numberOfLines,
  hasWhiteBackground,
}: {
  button?: HeaderLeftButton;
  numberOfLines?: number;
  hasWhiteBackground: boolean;
}) {
  const formatMessage = useFormatMessage();
  if (!button) {
    return <View style={styles.slot} pointerEvents="none" />;
  }
  const { isBackButton, accessibilitytLabel, testID, onLeftButtonPress, leftButtonStyle, leftButtonContainerStyle } = button;
  if (isBackButton) {
    return (
      <View>
        <Touchable
          activeOpacity={0.5}
          hitSlop={20}
          testID={testConstants.general.backButtonID}
          accessibilityLabel={accessibilitytLabel ?? formatMessage({ id: '_common.goBack' })}
          onPress={onLeftButtonPress}
          style={leftButtonStyle}
        >
          <BackImage onWhite={hasWhiteBackground} />
        </Touchable>
      </View>
    );
  }
  return (
    <View style={styles.slot} pointerEvents="box-none">
      <Button
        testID={testID ?? 'leftButton'}
        accessibilityLabel={accessibilitytLabel ?? button.text}
        hitSlop={12}
        onPress={onLeftButtonPress}
        style={[styles.left, leftButtonContainerStyle]}
      >
        {button.iconSource != null && <Picture source={button.iconSource} style={leftButtonStyle} />}
        {Boolean(button.text) && (
          <Text maxFontSizeMultiplier={1} numberOfLines={numberOfLines} style={[styles.buttonText, button.textStyle]}>
            {button.text}
          </Text>
        )}
      </Button>
    </View>
  );
}

function RightSlot({ button }: { button?: HeaderRightButton }) {
  if (!button) {
    return <View />;
  }
  const { accessibilitytLabel, testID, onRightButtonPress, disabled = false, rightButtonStyle, rightButtonContainerStyle } = button;
  return (
    <View style={styles.slot} pointerEvents="box-none">
      <Button
        testID={testID ?? 'rightButton'}
        accessibilityLabel={accessibilitytLabel ?? button.text}
        hitSlop={12}
        disabled={disabled}
        onPress={onRightButtonPress}
        style={[styles.right, rightButtonContainerStyle]}
      >
        {Boolean(button.text) && (
          <Text maxFontSizeMultiplier={1} style={[styles.buttonText, button.textStyle]}>
            {button.text}
          </Text>
        )}
        {button.iconSource != null && <Picture source={button.iconSource} style={rightButtonStyle} />}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  // `minHeight` instead of `height`, because the inset of a notch is added.
  bar: { minHeight: APPBAR_HEIGHT },
  row: { height: APPBAR_HEIGHT, flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 16 },
  slot: { flex: 2 },
  left: { flexDirection: 'row', alignSelf: 'flex-start' },
  right: { flexDirection: 'row', alignSelf: 'flex-end' },
  body: { position: 'absolute', left: 0, right: 0, top: 0, bottom: 0, justifyContent: 'center' },
  title: { fontSize: 16.5, color: '#FFFFFF', textAlign: 'center', paddingHorizontal: 72 },
  buttonText: { fontSize: 17.5 },
});
