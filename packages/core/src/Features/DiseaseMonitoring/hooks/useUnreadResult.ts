import { useFocusEffect, useNavigation } from '@react-navigation/native';
import { useCallback, useRef } from 'react';

import { ScreenNames } from '../../../Routes';
import { unreadResult } from '../model/unreadResult';

/** Opens the check for whoever closed the app before he could read what his last one found. If it can't be done now, he is left alone. */
export function useUnreadResult(): void {
  const navigation = useNavigation();
  const wasOpened = useRef(false);
  useFocusEffect(
    useCallback(() => {
      let isHere = true;
      const open = async () => {
        const isUnread = await unreadResult.isThere();
        if (isUnread && isHere && !wasOpened.current) {
          navigation.navigate(ScreenNames.DiseaseMonitoringIntro, { noClose: true });
        }
        wasOpened.current = isUnread;
      };
      void open();
      return () => {
        isHere = false;
      };
    }, [navigation]),
  );
}
