/*
 * Draws a white circle with a close icon and passes its press to the caller through `Touchable`,
 * with a translated label as spoken name. It sets no position of its own: the caller's style is
 * applied last and has to place it.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';

import { useFormatMessage } from '../../Language';
import { Icon } from '../icons';
import { testConstants } from '../testIds';
import { Touchable } from './Touchable';

/** Floats above the content of pages that have no header. */
export function RoundCloseButton({ onPress, style }: { onPress: () => void; style?: StyleProp<ViewStyle> }) {
  const formatMessage = useFormatMessage();
  const { colors } = getTheme();
  // The slop of 12 on each side widens the touch area from 32 to 56.
  return (
    <Touchable
      hitSlop={12}
      testID={testConstants.general.closeButtonID}
      accessibilityLabel={formatMessage({ id: '_common.close' })}
      onPress={onPress}
      style={[styles.circle, { backgroundColor: colors.white }, style]}
    >
      <Icon name="close" size={16} color={colors.black} />
    </Touchable>
  );
}

/**
 * The radius is half the side, which gives a circle. `elevation` draws the shadow on Android, the
 * `shadow` properties on iOS.
 */
const styles = StyleSheet.create({
  circle: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    shadowColor: '#000',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.15,
    shadowRadius: 6,
    elevation: 4,
  },
});
