import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { ScreenNames } from '../../../Routes';
import { unreadResult } from '../model/unreadResult';

/** Reopens the check if the user closed the app before reading its result. Only once: an error may keep them from completing it now. */
export function useUnreadResult(): void {
  const navigation = useNavigation();
  const wasOpened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      let isHere = true;
      const open = async () => {
        const isUnread = await unreadResult.isThere();
        if (!isUnread) {
          wasOpened.current = false;
        } else if (isHere && !wasOpened.current) {
          wasOpened.current = true;
          navigation.navigate(ScreenNames.DiseaseMonitoringIntro, { noClose: true });
        }
      };
      void open();
      return () => {
        isHere = false;
      };
    }, [navigation]),
  );
}
