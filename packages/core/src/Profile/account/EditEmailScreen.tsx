/*
 * Lets users change their email address, which then awaits confirmation. `submit` first handles
 * input that needs no request, then runs `takeBack` or `change` through `editing.save`. Both call
 * the server before they touch the local user data, where `unverifiedEmail` holds the address to
 * be confirmed.
 */
import { isEmailValid, useTwoFactorAuthContext } from '../../Account';
import { changeEmail } from '../../Api';
import { getErrorResponse, getServerMessage, isRejectedByServer } from '../../Features/TwoFactorAuthentication/components';
import { useFormatMessage } from '../../Language';
import { EditScreen } from './EditScreen';
import { useEditing } from './useEditing';

export function EditEmailScreen() {
  const formatMessage = useFormatMessage();
  const { userMetaData, updateUserMetaData } = useTwoFactorAuthContext();
  const { email, unverifiedEmail } = userMetaData ?? {};
  const { text, setText, isSaving, ...editing } = useEditing(email);

  /** For a user who goes back to their confirmed address, for example because the new one was mistyped. */
  const takeBack = async (address: string) => {
    try {
      await changeEmail(address);
      updateUserMetaData({ unverifiedEmail: '', previouslyConfirmedEmail: '' });
      editing.tellDone('profile.editProfile.profileUpdatedSuccesfully');
    } catch {
      editing.tellError({ id: '_common.errorTryAgain' });
    }
  };
  const change = async (address: string) => {
    // Without a confirmed `email`, the spread adds nothing and `previouslyConfirmedEmail` is not
    // part of the update.
    const awaitConfirmation = () => updateUserMetaData({ unverifiedEmail: address, ...(email && { previouslyConfirmedEmail: email }) });
    try {
      await changeEmail(address);
      awaitConfirmation();
      editing.tellDone('profile.editProfile.profileUpdatedConfirmationSent');
    } catch (error) {
      if (getErrorResponse(error).status === 400) {
        // The message may be one value or a list; wrapping and flattening gives a list either way,
        // and its first element is shown. If that is missing or empty, the general text is used.
        const [reason] = [getServerMessage(error, 'email')].flat();
        editing.tellError(reason || { id: 'profile.editProfile.emailIsInvalid' });
        return;
      }
      if (!isRejectedByServer(error)) {
        editing.tellError({ id: '_common.errorTryAgain' }); // the server may not have stored the address
        return;
      }
      // The confirmation mail was not sent. The profile offers to send it again.
      awaitConfirmation();
      editing.tellDone('profile.editProfile.profileUpdatedFailedToSendConfirmation');
    }
  };

  const submit = () => {
    const address = text.trim().toLowerCase();
    // Spaces alone pass this check and are trimmed to an empty `address`. The test of `address`
    // below keeps that from counting as unchanged when `email` is empty too.
    if (!text) {
      editing.tellError({ id: 'profile.editProfile.emailCannotBeEmpty' });
    } else if (address && address === email && !unverifiedEmail) {
      editing.leave();
    } else if (!isEmailValid(address)) {
      editing.tellError({ id: 'profile.editProfile.emailIsInvalid' });
    } else {
      // `address` is already in lower case, so `email` is lowered as well: capitals in the stored
      // address must not turn a return into a new change.
      const isReturn = unverifiedEmail && address === email?.toLowerCase();
      void editing.save(() => (isReturn ? takeBack(address) : change(address)));
    }
  };
  return (
    <EditScreen
      label={formatMessage({ id: '_common.emailAddress' })}
      value={text}
      onChangeText={setText}
      inputMode="email"
      autoComplete="email"
      autoCapitalize="none"
      autoCorrect={false}
      testID="edit-email-input"
      save={submit}
      isSaving={isSaving}
      saveTestID="editEmailButton"
    />
  );
}
