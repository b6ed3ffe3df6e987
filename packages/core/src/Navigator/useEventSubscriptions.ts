import { useEffect } from 'react';
import { useStore } from 'react-redux';

import { handlePreviewMode } from '../Api';
import { loadCompletedAchievementsInitActionCreator } from '../Dashboard';
import { appHasComeForeground, appOpened } from '../Effects';
import { setReminders, useAppState } from '../Notifications';
import { isSignInComplete } from '../Routes';
import { type RootState } from '../Store';

/** The app-wide subscriptions, active as long as the app runs. */
export function useEventSubscriptions(): void {
  const store = useStore<RootState>();
  useEffect(() => {
    store.dispatch(appOpened());
    store.dispatch(loadCompletedAchievementsInitActionCreator());
    return store.subscribe(handlePreviewMode);
  }, [store]);

  useAppState({
    onForeground() {
      // Until the sign-in is complete, the data on this device may belong to another user, and must not be uploaded.
      if (isSignInComplete()) {
        store.dispatch(appHasComeForeground());
      }
      void setReminders();
    },
  });
}
