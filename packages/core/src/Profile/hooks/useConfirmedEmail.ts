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
  useAppState({ onForeground: () => void check().catch(() => undefined) });
}
