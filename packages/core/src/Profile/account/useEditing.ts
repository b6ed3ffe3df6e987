import { alert } from '@kelvo/platform/alerts';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { type MessageId, useFormatMessage } from '../../Language';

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
    tellDone: (notice: MessageId) => {
      alert(formatMessage({ id: 'profile.editProfile.profileUpdated' }), formatMessage({ id: notice }), [{ text: 'OK', onPress: leave }]);
    },
    /** Says why not: with a text of the app, or with the server's words. */
    tellError: (notice: { id: MessageId } | string) => {
      alert(formatMessage({ id: '_common.error' }), typeof notice === 'string' ? notice : formatMessage(notice));
    },
  };
}
