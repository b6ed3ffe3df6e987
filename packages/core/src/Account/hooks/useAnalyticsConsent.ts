import { setTrackingEnabled } from '@kelvo/analytics';
import { useEffect } from 'react';

import { useUserMetaData } from '../TwoFactorAuthProvider';

/** Adds the user's name to analytics events only after they have consented. */
export function useAnalyticsConsent(): void {
  const doNotTrack = useUserMetaData((user) => user?.doNotTrack);
  useEffect(() => setTrackingEnabled(doNotTrack === false), [doNotTrack]);
}
