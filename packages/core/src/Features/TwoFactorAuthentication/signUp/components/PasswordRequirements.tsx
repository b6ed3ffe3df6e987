/*
 * Lists the password rules and colours each one by whether the current input meets it. The rules
 * come from getPasswordRequirements with their translated names, and each render tests them
 * afresh, so no state is kept here. The result is also given as hidden text for screen readers,
 * who can't rely on icon and colour.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { typedPassword } from '../../../../Account';
import { useFormatMessage } from '../../../../Language';
import { getPasswordRequirements } from '../../../../Profile';
import { Icon } from '../../../../UI/icons';
import { ScreenReaderText, Text } from '../../../../UI/text';

const met = 'onboarding.2FA.registrationscreen.password.requirement.met';
const unmet = 'onboarding.2FA.registrationscreen.password.requirement.unmet';

/** Shows while the user is typing which rules their password does not meet yet. */
export function PasswordRequirements({ password, isTouched }: { password: string; isTouched: boolean }) {
  const formatMessage = useFormatMessage();
  const { colors, spacing } = getTheme();
  // An empty field that was never touched is not judged: its rules stay grey and have no hidden
  // text. Once touched, even an empty password is judged.
  const isJudged = isTouched || password !== '';
  return (
    <View role="list" style={[styles.list, { marginBottom: spacing.sm }]}>
      {getPasswordRequirements(formatMessage).map(({ name, regex }) => {
        // Tests the output of typedPassword, not the raw input.
        const isMet = isJudged && regex.test(typedPassword(password));
        const color = isJudged ? (isMet ? colors.sea : colors.orangeRed) : colors.grey;
        return (
          <View key={name} role="listitem" style={styles.row}>
            <Icon name={isMet ? 'correct' : 'wrong'} size={18} color={color} />
            <Text type="small" style={[styles.rule, { color }]}>
              {name}
            </Text>
            {isJudged && <ScreenReaderText>{formatMessage({ id: isMet ? met : unmet })}</ScreenReaderText>}
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 4 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  rule: { flexShrink: 1 },
});
