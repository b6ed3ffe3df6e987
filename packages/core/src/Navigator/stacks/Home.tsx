import { setTrackingEnabled } from '@kelvo/analytics';
import { useEffect } from 'react';

import { useSaveUserSecureStorageMigration, useUserMetaData } from '../../Account';
import { useTermsAndConditionsModals } from '../../Features/TwoFactorAuthentication';
import { useFormatMessage } from '../../Language';
import { LaterScreen } from '../../Later';
import { useDeepLinks } from '../../Routes';
import { configureQuickActions } from '../quickActions';

/** The dashboard, and what begins when a signed-in user gets there. */
export function Home() {
  const formatMessage = useFormatMessage();
  const doNotTrack = useUserMetaData((user) => user?.doNotTrack);
  useTermsAndConditionsModals();
  useDeepLinks();
  useSaveUserSecureStorageMigration();
  useEffect(() => configureQuickActions(formatMessage), [formatMessage]);
  useEffect(() => {
    setTrackingEnabled(doNotTrack === false);
  }, [doNotTrack]);
  return <LaterScreen />;
}
