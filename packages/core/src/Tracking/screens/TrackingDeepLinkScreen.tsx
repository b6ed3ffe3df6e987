import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { ScreenNames } from '../../Routes';
import { LoadingScreen } from '../../SecureStart';
import { navigateTracking } from '../navigateTracking';

/** Where a link into the journal leads: it begins a new entry and gives its place to the editor. */
export function TrackingDeepLinkScreen() {
  const navigation = useNavigation();
  const open = useEffectEvent(() => {
    navigateTracking(() => {
      // Without a target it would replace the top page, which may be the question about new documents by now.
      navigation.dispatch(({ key }) => ({ ...StackActions.replace(ScreenNames.TrackingModal), target: key }));
    });
  });
  useEffect(() => {
    open();
  }, []);
  return <LoadingScreen />;
}
