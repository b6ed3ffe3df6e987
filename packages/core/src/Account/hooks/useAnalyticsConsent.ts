import { setTrackingEnabled } from '@kelvo/analytics';
import { useEffect } from 'react';

import { useUserMetaData } from '../TwoFactorAuthProvider';

/** What is counted of the app's use carries the user's name only once he has said yes. */
export function useAnalyticsConsent(): void {
  const doNotTrack = useUserMetaData((user) => user?.doNotTrack);
  useEffect(() => setTrackingEnabled(doNotTrack === false), [doNotTrack]);
}
