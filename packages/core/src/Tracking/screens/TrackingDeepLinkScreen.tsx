import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { ScreenNames } from '../../Routes';
import { LoadingScreen } from '../../SecureStart';
import { navigateTracking } from '../navigateTracking';

/** The target of deep links into the journal: starts a new entry and replaces itself with the editor. */
export function TrackingDeepLinkScreen() {
  const navigation = useNavigation();
  const open = useEffectEvent(() => {
    navigateTracking(() => {
      // Without `target`, the action would replace the top screen, which may be the request to accept new terms by now.
      navigation.dispatch(({ key }) => ({ ...StackActions.replace(ScreenNames.TrackingModal), target: key }));
    });
  });
  useEffect(() => {
    open();
  }, []);
  return <LoadingScreen />;
}
