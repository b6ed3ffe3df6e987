/*
 * Draws a round button that floats over the screen and returns to the previous one through the
 * navigation of the screen it is rendered in.
 */
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { StyleSheet } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { Button } from '../../../../UI/buttons';
import { Icon } from '../../../../UI/icons';
import { useInsets } from '../../../../UI/layouts';

/** The back button for screens without a header. It is placed on the picture. */
export function PictureBackButton() {
  const { colors } = getTheme();
  // The inset keeps the button below the status bar: with an inset of 47, it starts at 47 + 8 =
  // 55.
  const { top } = useInsets();
  const navigation = useNavigation();
  const formatMessage = useFormatMessage();
  return (
    <Button
      testID="back"
      accessibilityLabel={formatMessage({ id: '_common.goBack' })}
      onPress={() => {
        navigation.goBack();
      }}
      style={[styles.button, { top: top + 8, backgroundColor: colors.white }]}
    >
      <Icon name="chevronLeft" color={colors.darkGrey} />
    </Button>
  );
}

/**
 * The radius is half the side of 44, which makes a circle.
 */
const styles = StyleSheet.create({
  button: { position: 'absolute', left: 12, width: 44, height: 44, borderRadius: 22, boxShadow: '0 1px 4px rgba(0, 0, 0, 0.25)' },
});
