/*
 * Lets users change their nickname, sending only a trimmed entry that is neither empty nor the
 * same as before.
 */
import { useUserMetaData } from '../../Account';
import { useMetadata } from '../../Features/TwoFactorAuthentication';
import { useFormatMessage } from '../../Language';
import { EditScreen } from './EditScreen';
import { useEditing } from './useEditing';

export function EditNicknameScreen() {
  const formatMessage = useFormatMessage();
  const nickname = useUserMetaData((user) => user?.nickname);
  const { updatePolices: updateAccount } = useMetadata();
  const { text, setText, isSaving, ...editing } = useEditing(nickname);
  const entry = text.trim();

  // The first two branches cover the entries for which the save button is disabled, so `submit`
  // doesn't depend on the button's state.
  const submit = () => {
    if (!entry) {
      editing.tellError({ id: 'profile.editProfile.nicknameCannotBeEmpty' });
    } else if (entry === nickname) {
      editing.leave();
    } else {
      // Both handlers go to one `then`, so the error message answers only a failed update, not an
      // exception from `tellDone`. A failed update is thereby handled here and doesn't reject the
      // promise given to `save`.
      void editing.save(() =>
        updateAccount({ nickname: entry }).then(
          () => editing.tellDone('profile.editProfile.profileUpdatedSuccesfully'),
          () => editing.tellError({ id: '_common.errorTryAgain' }),
        ),
      );
    }
  };
  return (
    <EditScreen
      label={formatMessage({ id: '_common.nickname' })}
      value={text}
      onChangeText={setText}
      autoComplete="nickname"
      maxLength={200}
      testID="edit-nickname-input"
      save={submit}
      isSaving={isSaving}
      isSaveDisabled={!entry || entry === nickname}
      saveTestID="edit-nickname-save-button"
    />
  );
}
