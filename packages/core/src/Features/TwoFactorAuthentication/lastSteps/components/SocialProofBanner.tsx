import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { Icon } from '../../../../UI/icons';
import { Text } from '../../../../UI/text';

/** Encourages the user by saying that most others answer this question. */
export function SocialProofBanner({ percentage = 95, message }: { percentage?: number; message?: string }) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  return (
    <View style={[styles.banner, { backgroundColor: colors.ice }]}>
      <Icon name="people" size={20} color={colors.sea} />
      <Text type="small" style={[styles.text, { color: colors.darkGrey }]}>
        {message ?? formatMessage({ id: 'onboarding.2FA.DIGA.doccheck.socialproof' }, { percentage })}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { flexDirection: 'row', alignItems: 'center', gap: 10, padding: 12, borderRadius: 8 },
  text: { flex: 1 },
});
