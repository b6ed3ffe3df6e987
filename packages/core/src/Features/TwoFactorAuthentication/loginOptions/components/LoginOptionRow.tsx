/*
 * Draws one sign-in method as a row with an icon, two texts and a button that adds or removes it.
 * The row and the button share one handler, and the action decides how the button looks and how it
 * is announced.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactElement } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { AddSVG } from '../../../../Images/SignIn/loginMethods';
import { Button } from '../../../../UI/buttons';
import { Icon } from '../../../../UI/icons';
import { Text } from '../../../../UI/text';

export interface LoginOption {
  /**
   * Becomes part of the button's test id: 'biometric' with the action 'activate' gives
   * 'activate-btn-biometric'. It should therefore be unique in a list of options.
   */
  id: string;
  title: string;
  description: string;
  icon: ReactElement;
  /**
   * Names what a press will do, not the current state. 'deactivate' means that the method is on
   * now, hence the delete icon and aria-pressed being true.
   */
  action: 'activate' | 'deactivate';
  onPress: () => void;
  isBusy: boolean;
}

/** The button at the end is the actual control. The row around it only enlarges the touch area. */
export function LoginOptionRow({ id, title, description, icon, action, onPress, isBusy }: LoginOption) {
  const { colors, fonts } = getTheme();
  // The row is taken out of the tab order so that keyboard users reach each option once, at its
  // button.
  return (
    <Pressable tabIndex={-1} onPress={onPress} disabled={isBusy} style={styles.row}>
      {icon}
      <View style={styles.texts}>
        <Text style={{ color: colors.black, fontFamily: fonts.semibold }}>{title}</Text>
        <Text type="small" style={{ color: colors.darkGrey }}>
          {description}
        </Text>
      </View>
      <Button
        onPress={onPress}
        loading={isBusy}
        hitSlop={10}
        testID={`${action}-btn-${id}`}
        accessibilityLabel={`${title}: ${description}`}
        aria-pressed={action === 'deactivate'}
        style={styles.button}
      >
        {action === 'deactivate' ? <Icon name="delete" color={colors.darkGrey} /> : <AddSVG />}
      </Button>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 16 },
  texts: { flex: 1 },
  button: { width: 28, height: 28 },
});
