import { alert } from '@kelvo/platform/alerts';
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { type MessageId, useFormatMessage } from '../../Language';

/** Shared by the screens that change one field of the account. */
export function useEditing(initial?: string | null) {
  const navigation = useNavigation();
  const formatMessage = useFormatMessage();
  const [text, setText] = useState(initial ?? '');
  const [isSaving, setSaving] = useState(false);
  /** Goes back, unless the user has already left the screen while the request was running. */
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
    /** Confirms that the change was saved, and leaves the screen when the user presses "OK". */
    tellDone: (notice: MessageId) => {
      alert(formatMessage({ id: 'profile.editProfile.profileUpdated' }), formatMessage({ id: notice }), [{ text: 'OK', onPress: leave }]);
    },
    /** Shows an error: one of the app's texts, or the server's own words. */
    tellError: (notice: { id: MessageId } | string) => {
      alert(formatMessage({ id: '_common.error' }), typeof notice === 'string' ? notice : formatMessage(notice));
    },
  };
}
