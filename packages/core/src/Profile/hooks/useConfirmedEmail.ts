import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { useTwoFactorAuthContext } from '../../Account';
import { getUserMetadata } from '../../Api';
import { useAppState } from '../../Notifications';

/**
 * Checks whether the user has confirmed a new e-mail address, as soon as they return from their mail app, where they open the link. This
 * also finds a change of the address that seemed to have failed because the server's answer got lost.
 */
export function useConfirmedEmail(): void {
  const { userMetaData, updateUserMetaData } = useTwoFactorAuthContext();
  const known = userMetaData?.email;
  const check = async () => {
    const { data } = await getUserMetadata();
    if (data.email && data.email !== known) {
      updateUserMetaData({ email: data.email, unverifiedEmail: data.unverifiedEmail ?? '' });
    }
  };
  const isShown = useIsFocused();
  const checkAwaited = useEffectEvent(() => {
    if (userMetaData?.unverifiedEmail) {
      void check().catch(() => undefined);
    }
  });
  // The user may have opened the link on another device, without leaving the app.
  useEffect(() => {
    if (isShown) {
      checkAwaited();
    }
  }, [isShown]);
  useAppState({ onForeground: () => void check().catch(() => undefined) });
}
