import { restartApp, restartWithoutSaving } from '@kelvo/platform/restart';
import { getTheme } from '@kelvo/theme';
import { useMutation } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useUserMetaData } from '../../Account';
import { deleteAccount, getAccessToken, getDeletionToken, getUserMetadata, setDeletionToken } from '../../Api';
import { isRejectedByServer, openHome } from '../../Features/TwoFactorAuthentication';
import { useFormatMessage } from '../../Language';
import { TemplateButton, TemplateTextButton } from '../../UI/buttons';
import { Text } from '../../UI/text';
import { wipeDevice } from './wipeDevice';
import { Loading } from '../../UI/loading';

async function remove(): Promise<void> {
  await setDeletionToken(getDeletionToken() ?? getAccessToken());
  try {
    await deleteAccount();
  } catch (error) {
    if (isRejectedByServer(error)) {
      await setDeletionToken(null); // the server refused, so the account still exists
    }
    throw error;
  }
}

async function leave() {
  await wipeDevice();
  await setDeletionToken(null); // must come last: if the app is closed earlier, the next start leads back to this screen
  await restartApp().catch(restartWithoutSaving); // `restartApp` rejects when something can't be saved, which no longer matters here
}

/**
 * Deletes the account as soon as the screen opens: the user has already confirmed the deletion. After a failure only the user can start
 * it again, because they may have changed their mind. The device is wiped only after the server reports success. A repeated request is
 * safe: the server also reports success for an account that is already deleted. If the app is closed before the server answers, the next
 * start opens this screen again and lets the user decide.
 */
export function DeleteAccountScreen() {
  const formatMessage = useFormatMessage();
  const back = formatMessage({ id: 'deleteAccount.back' });
  const groups = useUserMetaData((user) => user?.groups);
  const { colors, fonts, spacing } = getTheme();
  const [wasCutOff] = useState(() => Boolean(getDeletionToken()));
  const retry = formatMessage({ id: wasCutOff ? 'onboarding.more.deleteAccount' : 'deleteAccount.retry' });
  const { mutate: begin, ...deletion } = useMutation({
    mutationFn: remove,
    onSuccess: () => {
      void leave();
    },
  });
  // Clears the deletion token once the server confirms that the account still exists, even after the user has left this screen. If the
  // account was deleted after all, the server refuses the session, the token stays, and the next start opens this screen again.
  const { mutate: forget } = useMutation({
    mutationFn: async () => {
      await getUserMetadata();
      await setDeletionToken(null);
    },
    retry: (_, error) => !isRejectedByServer(error), // retries while offline: with the token left over, the next start would ask the user again
  });
  const hasBegun = useRef(wasCutOff);
  useEffect(() => {
    if (!hasBegun.current) {
      hasBegun.current = true;
      begin();
    }
  }, [begin]);

  const goBack = async () => {
    if (wasCutOff) {
      await setDeletionToken(null);
      // The next start checks the session, which this run skipped to open this screen.
      await restartApp().catch(restartWithoutSaving);
      return;
    }
    openHome(groups);
    forget();
  };
  const reason = () => {
    if (wasCutOff && !deletion.isError) {
      return 'deleteAccount.cutOff';
    }
    return isRejectedByServer(deletion.error) ? 'deleteAccount.failed' : 'deleteAccount.unanswered';
  };
  const isWaiting = deletion.isPending || deletion.isSuccess || (deletion.isIdle && !wasCutOff);

  return (
    <View testID="delete_account_screen" style={[styles.page, { backgroundColor: colors.white, padding: spacing.md, gap: spacing.sm }]}>
      {isWaiting ? (
        <>
          <Loading color={colors.primary} />
          <Text style={[styles.text, { fontFamily: fonts.regular }]}>
            {formatMessage({ id: 'onboarding.more.deletingAccount', defaultMessage: 'Deleting account' })}
          </Text>
        </>
      ) : (
        <>
          <Text role="alert" style={styles.text}>
            {formatMessage({ id: reason() })}
          </Text>
          <TemplateButton title={retry} accessibilityLabel={retry} testID="delete_account_retry_button" onPress={() => begin()} />
          <TemplateTextButton title={back} accessibilityLabel={back} testID="delete_account_back_button" onPress={() => void goBack()} />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  text: { textAlign: 'center' },
});
