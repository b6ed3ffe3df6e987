import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { ScreenNames } from '../../../Routes';
import { useCheckForDMDeadline } from '../../DiseaseMonitoring';
import { useRefetchOnFocus } from '../hooks/useRefetchOnFocus';

/**
 * Opens the check of the disease activity on the day that the server has set. After an error, the user can leave the check and is not sent
 * back to it immediately. A late response does not interrupt a user who has opened another screen.
 */
export function useDueCheck(): void {
  const navigation = useNavigation();
  const { shouldShowDMModal, refetch } = useCheckForDMDeadline();
  const wasOpened = useRef(false);
  useRefetchOnFocus(refetch);
  useFocusEffect(
    useCallback(() => {
      if (shouldShowDMModal && !wasOpened.current) {
        navigation.navigate(ScreenNames.DiseaseMonitoringIntro, { noClose: true });
      }
      wasOpened.current = shouldShowDMModal;
    }, [shouldShowDMModal, navigation]),
  );
}
