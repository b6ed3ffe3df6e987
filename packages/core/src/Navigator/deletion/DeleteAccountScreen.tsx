import { restartApp, startOver } from '@kelvo/platform/restart';
import { getTheme } from '@kelvo/theme';
import { useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { useUserMetaData } from '../../Account';
import { deleteAccount } from '../../Api';
import { openHome } from '../../Features/TwoFactorAuthentication';
import { useFormatMessage } from '../../Language';
import { TemplateButton, TemplateTextButton } from '../../UI/buttons';
import { Text } from '../../UI/text';
import { wipeDevice } from './wipeDevice';

async function leave() {
  await wipeDevice();
  await restartApp().catch(startOver); // nothing that could not be saved is worth staying for
}

/** Deletes the account as soon as it shows: whoever opens it has asked the user before. */
export function DeleteAccountScreen() {
  const formatMessage = useFormatMessage();
  const retry = formatMessage({ id: 'deleteAccount.retry' });
  const back = formatMessage({ id: 'deleteAccount.back' });
  const groups = useUserMetaData((user) => user?.groups);
  const { colors, fonts, spacing } = getTheme();
  const deletion = useQuery({
    queryKey: ['deleteAccount'],
    queryFn: async () => {
      await deleteAccount();
      return true;
    },
    staleTime: Infinity,
    gcTime: 0,
  });

  useEffect(() => {
    if (deletion.isSuccess) {
      void leave();
    }
  }, [deletion.isSuccess]);

  return (
    <View testID="delete_account_screen" style={[styles.page, { backgroundColor: colors.white, padding: spacing.md, gap: spacing.sm }]}>
      {deletion.isError && !deletion.isFetching ? (
        <>
          <Text role="alert" style={styles.text}>
            {formatMessage({ id: 'deleteAccount.failed' })}
          </Text>
          <TemplateButton
            title={retry}
            accessibilityLabel={retry}
            testID="delete_account_retry_button"
            onPress={() => void deletion.refetch()}
          />
          <TemplateTextButton
            title={back}
            accessibilityLabel={back}
            testID="delete_account_back_button"
            onPress={() => {
              openHome(groups);
            }}
          />
        </>
      ) : (
        <>
          <ActivityIndicator color={colors.primary} />
          <Text style={[styles.text, { fontFamily: fonts.regular }]}>
            {formatMessage({ id: 'onboarding.more.deletingAccount', defaultMessage: 'Deleting account' })}
          </Text>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
});
