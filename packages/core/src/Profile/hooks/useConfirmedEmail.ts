import { useTwoFactorAuthContext } from '../../Account';
import { getUserMetadata } from '../../Api';
import { useAppState } from '../../Notifications';

/** The user opens the link in his mail app. When he is back, the server knows whether his new address counts. */
export function useConfirmedEmail(): void {
  const { userMetaData, updateUserMetaData } = useTwoFactorAuthContext();
  const awaited = userMetaData?.unverifiedEmail;
  const check = async () => {
    const { data } = await getUserMetadata();
    if (awaited && data.email === awaited) {
      updateUserMetaData({ email: awaited, unverifiedEmail: '' });
    }
  };
  useAppState({ onForeground: () => void check().catch(() => undefined) });
}
