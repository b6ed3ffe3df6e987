import { APPBAR_HEIGHT, getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Button } from '../buttons';
import { Icon } from '../icons';

interface TopBarProps {
  /** Omitted when the page has no back button. */
  onBack?: () => void;
  backID?: string;
  backColor?: string;
  onClose?: () => void;
  closeID?: string;
  closeColor?: string;
  /** Takes the place of the close button. */
  right?: ReactNode;
  /** Stands between the buttons. */
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** The bar of pages that draw their header themselves. */
export function TopBar({ onBack, backID, backColor, onClose, closeID, closeColor, right, children, style }: TopBarProps) {
  const { black } = getTheme().colors;
  const formatMessage = useFormatMessage();
  return (
    <View style={[styles.bar, style]}>
      <View style={styles.side}>
        {onBack && (
          <Button testID={backID} accessibilityLabel={formatMessage({ id: '_common.goBack' })} onPress={onBack} style={styles.button}>
            <Icon name="back" color={backColor ?? black} />
          </Button>
        )}
      </View>
      {children != null && <View style={styles.centre}>{children}</View>}
      <View style={[styles.side, styles.right]}>
        {right ??
          (onClose && (
            <Button testID={closeID} accessibilityLabel={formatMessage({ id: '_common.close' })} onPress={onClose} style={styles.button}>
              <Icon name="close" size={30} color={closeColor ?? black} />
            </Button>
          ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { height: APPBAR_HEIGHT, flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, flexDirection: 'row' },
  right: { justifyContent: 'flex-end' },
  centre: { flex: 3 },
  button: { width: 48, height: 48 },
});
