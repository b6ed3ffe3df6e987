import { setTrackingEnabled } from '@kelvo/analytics';
import { useEffect } from 'react';

import { useChangedGroups, useSaveUserSecureStorageMigration, useUserMetaData } from '../../Account';
import { useTermsAndConditionsModals } from '../../Features/TwoFactorAuthentication';
import { useFormatMessage } from '../../Language';
import { ScreenNames, useDeepLinks } from '../../Routes';
import { configureQuickActions } from '../quickActions';
import { screenOf } from './screens';

const Dashboard = screenOf(ScreenNames.Dashboard);

/** The dashboard, and what begins when a signed-in user gets there. */
export function Home() {
  const formatMessage = useFormatMessage();
  const doNotTrack = useUserMetaData((user) => user?.doNotTrack);
  useTermsAndConditionsModals();
  useDeepLinks();
  useSaveUserSecureStorageMigration();
  useChangedGroups();
  useEffect(() => configureQuickActions(formatMessage), [formatMessage]);
  useEffect(() => {
    setTrackingEnabled(doNotTrack === false);
  }, [doNotTrack]);
  return <Dashboard />;
}
