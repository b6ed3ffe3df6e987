import { restartApp, startOver } from '@kelvo/platform/restart';
import { getTheme } from '@kelvo/theme';
import { useMutation } from '@tanstack/react-query';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useUserMetaData } from '../../Account';
import { deleteAccount, getAccessToken, getDeletionToken, getUserMetadata, setDeletionToken } from '../../Api';
import { isRefused, openHome } from '../../Features/TwoFactorAuthentication';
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
    if (isRefused(error)) {
      await setDeletionToken(null); // the account is still there
    }
    throw error;
  }
}

async function leave() {
  await wipeDevice();
  await setDeletionToken(null); // last: what is cut off before goes on at the next start
  await restartApp().catch(startOver); // nothing that could not be saved is worth staying for
}

/**
 * Deletes the account as soon as it shows: whoever opens it has asked the user before. After a failure only he begins it again, for he
 * may have thought better of it. Only the server's success wipes the device; it says so again to who asks again, also when the account
 * is gone. If the app was closed before it answered, the next start leads back here, and the user decides.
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
  // It goes on when this page is left. If the account is gone after all, its session ends now, and the next start leads back here.
  const { mutate: forget } = useMutation({
    mutationFn: async () => {
      await getUserMetadata();
      await setDeletionToken(null);
    },
    retry: (_, error) => !isRefused(error), // he may have no network yet, and must not be asked again tomorrow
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
      await restartApp(); // it is not known yet who is there
      return;
    }
    openHome(groups);
    forget();
  };
  const reason = () => {
    if (wasCutOff && !deletion.isError) {
      return 'deleteAccount.cutOff';
    }
    return isRefused(deletion.error) ? 'deleteAccount.failed' : 'deleteAccount.unanswered';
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
