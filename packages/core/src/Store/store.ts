import { APP_LOCKED } from '@kelvo/app-config/constants';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { localDatabase, setAccountSource, setTagSource } from '@kelvo/database';
import { beforeRestart } from '@kelvo/platform/restart';
import { configureStore as createStore, Tuple } from '@reduxjs/toolkit';
import { createEpicMiddleware } from 'redux-observable';
import { persistStore } from 'redux-persist';

import { AccountInfoService, fetchAccessTokenSuccess, postMetadataErrorActionCreator, resetApp, setUserChange } from '../Account';
import * as server from '../Api';
import { type AppAction, type EpicDependencies } from '../Effects';
import { setLanguageFacts } from '../Language';
import { TrackingTags } from '../Tracking';
import { rootEpic } from './epics';
import { rootReducer, type RootState } from './reducers';
import { createUserChange } from './userChange';

export function configureStore(preloadedState?: Partial<RootState>) {
  const epics = createEpicMiddleware<AppAction, AppAction, RootState, EpicDependencies>({ dependencies: { server } });
  const store = createStore({
    reducer: rootReducer,
    preloadedState: preloadedState as RootState | undefined,
    // Journal entries are edited in place, so no middleware may freeze the state or check it for mutations.
    middleware: () => new Tuple(epics),
    devTools: false,
  });
  const persistor = persistStore(store as never);
  epics.run(rootEpic);
  return { store, persistor };
}

export const { store, persistor } = configureStore();

/** Switches all data on this device to the given user. Without a username, it completes a switch that was interrupted. */
export const changeUser = createUserChange({ store, persistor });

/** Resolves when the persisted state is restored and belongs to the current user. */
export async function restoreStore(): Promise<void> {
  await new Promise<void>((resolve) => {
    const look = () => {
      if (persistor.getState().bootstrapped) {
        resolve();
      }
    };
    persistor.subscribe(look);
    look();
  });
  await changeUser().catch((error: unknown) => {
    SentryUtil.captureException(error, { extra: { step: 'changeUser' } }); // the next start continues the switch
  });
}

// These modules can't import the store, because it imports them. They get access to it here.
server.connectApi({
  dispatch: (action) => store.dispatch(action),
  getState: store.getState,
  tokenRenewed: (token) => store.dispatch(fetchAccessTokenSuccess({ token })),
  locked: () => store.dispatch(postMetadataErrorActionCreator(APP_LOCKED)),
  resetApp,
});
setUserChange(changeUser);
setAccountSource(() => store.getState().accountInfo);
setTagSource(TrackingTags.trackingTagsFrom);
setLanguageFacts({
  storedLanguage: () => localDatabase.objects('UserSetting')[0]?.language,
  onboardingDoneOnDate: AccountInfoService.getOnboardingDoneOnDate,
});
beforeRestart(() =>
  persistor.flush().catch((error: unknown) => {
    SentryUtil.captureException(error, { extra: { step: 'persistSlices' } });
  }),
);
