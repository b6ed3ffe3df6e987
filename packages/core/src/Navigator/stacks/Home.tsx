/*
 * Renders the dashboard and ties the work of a signed-in session to its lifetime: the hooks run
 * while this component is mounted, and their effects end with it.
 */
import { fireEvent } from '@kelvo/analytics';
import { useEffect } from 'react';

import { useAnalyticsConsent, useChangedGroups, useSaveUserSecureStorageMigration, useUserMetaData } from '../../Account';
import { useProgramModals } from '../../Features/HealthProgram';
import { useTermsAndConditionsModals } from '../../Features/TwoFactorAuthentication';
import { useFormatMessage } from '../../Language';
import { ScreenNames, useDeepLinks } from '../../Routes';
import { configureQuickActions } from '../quickActions';
import { screenOf } from './screens';

const Dashboard = screenOf(ScreenNames.Dashboard);

/** The dashboard. Also runs the hooks that start once a signed-in user gets here. */
export function Home() {
  const formatMessage = useFormatMessage();
  const diseases = useUserMetaData((user) => user?.diseases);
  useAnalyticsConsent();
  useDeepLinks();
  useSaveUserSecureStorageMigration();
  useChangedGroups();
  useProgramModals();
  useTermsAndConditionsModals();
  useEffect(() => {
    // Waits until the user's data is there. An empty list still passes, and then sends undefined
    // as the disease.
    if (diseases) {
      void fireEvent({ name: 'app_status_sync', params: { disease: diseases[0] }, once: true });
    }
  }, [diseases]);
  // The returned function removes the listener, so a change of language sets the shortcuts anew
  // without leaving two listeners.
  useEffect(() => configureQuickActions(formatMessage), [formatMessage]);
  return <Dashboard />;
}
