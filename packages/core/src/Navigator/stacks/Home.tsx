import { fireEvent, setTrackingEnabled } from '@kelvo/analytics';
import { useEffect } from 'react';
import { useDispatch } from 'react-redux';

import { fetchAccessTokenInit, useChangedGroups, useSaveUserSecureStorageMigration, useUserMetaData } from '../../Account';
import { useProgramModals } from '../../Features/HealthProgram';
import { useTermsAndConditionsModals } from '../../Features/TwoFactorAuthentication';
import { useFormatMessage } from '../../Language';
import { ScreenNames, useDeepLinks } from '../../Routes';
import { configureQuickActions } from '../quickActions';
import { screenOf } from './screens';

const Dashboard = screenOf(ScreenNames.Dashboard);

/** The dashboard, and what begins when a signed-in user gets there. */
export function Home() {
  const dispatch = useDispatch();
  const formatMessage = useFormatMessage();
  const doNotTrack = useUserMetaData((user) => user?.doNotTrack);
  const diseases = useUserMetaData((user) => user?.diseases);
  useDeepLinks();
  useSaveUserSecureStorageMigration();
  useChangedGroups();
  useProgramModals();
  useTermsAndConditionsModals();
  useEffect(() => {
    setTrackingEnabled(doNotTrack === false);
    if (diseases) {
      void fireEvent({ name: 'app_status_sync', params: { disease: diseases[0] }, once: true });
    }
  }, [diseases, doNotTrack]);
  useEffect(() => configureQuickActions(formatMessage), [formatMessage]);
  useEffect(() => {
    dispatch(fetchAccessTokenInit());
  }, [dispatch]);
  return <Dashboard />;
}
