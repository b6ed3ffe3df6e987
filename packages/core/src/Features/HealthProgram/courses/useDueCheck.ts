import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { ScreenNames } from '../../../Routes';
import { useCheckForDMDeadline } from '../../DiseaseMonitoring';
import { useRefetchOnFocus } from '../hooks/useRefetchOnFocus';

/**
 * On the day that the server sets, the program begins with the check of the disease activity. Whoever could leave it, as after a
 * failure, is not sent back at once; and an answer that comes late doesn't interrupt what the user is doing elsewhere by then.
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
