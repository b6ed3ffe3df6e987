import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { useTwoFactorAuthContext } from '../../Account';
import { getUserMetadata } from '../../Api';
import { useAppState } from '../../Notifications';

/**
 * The user opens the link in his mail app. When he is back, the server knows whether his new address counts; also one of which it seemed
 * that nothing had come of it, because the answer got lost.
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
  // He may have opened the link on another device, and never have left the app.
  useEffect(() => {
    if (isShown) {
      checkAwaited();
    }
  }, [isShown]);
  useAppState({ onForeground: () => void check().catch(() => undefined) });
}
