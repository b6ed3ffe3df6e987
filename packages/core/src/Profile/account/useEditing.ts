import { alert } from '@kelvo/platform/alerts';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { type MessagesOf, useFormatMessage } from '../../Language';

type Notice = MessagesOf<'profile.editProfile.'>;

/** What the screens have in common that change one field of the account. */
export function useEditing(initial?: string | null) {
  const navigation = useNavigation();
  const formatMessage = useFormatMessage();
  const [text, setText] = useState(initial ?? '');
  const [isSaving, setSaving] = useState(false);
  /** The user may have left while the server was thinking. */
  const leave = () => {
    if (navigation.isFocused()) {
      navigation.goBack();
    }
  };
  return {
    text,
    setText,
    isSaving,
    leave,
    save: async (work: () => Promise<void>) => {
      setSaving(true);
      await work().finally(() => setSaving(false));
    },
    /** Says that it is done, and leaves with the user's answer. */
    tellDone: (notice: Notice) => {
      alert(formatMessage({ id: 'profile.editProfile.profileUpdated' }), formatMessage({ id: `profile.editProfile.${notice}` }), [
        { text: 'OK', onPress: leave },
      ]);
    },
    tellError: (notice: { id: `profile.editProfile.${Notice}` | '_common.errorTryAgain' } | string) => {
      alert(formatMessage({ id: '_common.error' }), typeof notice === 'string' ? notice : formatMessage(notice));
    },
  };
}
