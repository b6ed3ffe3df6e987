/*
 * Sets up a test around an editor: language, database and store come first, then the render. The
 * store has no middleware, so actions reach the reducers but start no epics.
 */
import { localDatabase, MedicationUnit } from '@kelvo/database';
import { AlertHost } from '@kelvo/platform/alerts';
import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';
import { act, render } from '@testing-library/react';
import { type ReactElement } from 'react';
import { Provider } from 'react-redux';

import { accountInfoReducer } from '../../Account';
import { LanguageProvider, setLanguageFacts } from '../../Language';
import { getUnsavedTrackingDefaultValue, initTrackingActionCreator, tracking } from '..';
import { type AppAction } from '../../Effects';
import { emptyDatabase } from './journal';

/** Renders an editor with the real reducers and database. `dispatched` lists all actions. */
export async function showEditor(editor: ReactElement, prepare: () => void = () => undefined) {
  setLanguageFacts({ storedLanguage: () => 'de', onboardingDoneOnDate: () => undefined });
  await emptyDatabase();
  localDatabase.write(() => {
    // The index becomes the id: "Tablet(s)" gets 0 and "ml" gets 1.
    ['Tablet(s)', 'ml'].forEach((name, id) => localDatabase.create('MedicationUnit', Object.assign(new MedicationUnit(), { id, name })));
  });
  // Runs after the database was emptied, so records created here survive and exist before the
  // first render.
  prepare();
  const dispatched: AppAction[] = [];
  const reducer = combineReducers({ tracking, accountInfo: accountInfoReducer });
  // Redux's own initial action passes through here too, so it comes first in `dispatched`,
  // followed by the one that sets up the edit.
  const store = createStore((state: Parameters<typeof reducer>[0], action: AppAction) => {
    dispatched.push(action);
    return reducer(state, action as never);
  });
  store.dispatch(initTrackingActionCreator(getUnsavedTrackingDefaultValue(), false, undefined));
  const inApp = (content: ReactElement) => (
    <Provider store={store}>
      <LanguageProvider>{content}</LanguageProvider>
      <AlertHost />
    </Provider>
  );
  const { rerender } = await act(async () => render(inApp(editor)));
  return {
    dispatch: (action: AppAction) => act(async () => store.dispatch(action)),
    dispatched,
    edit: () => store.getState().tracking,
    // Renders other content with the same store, so the edit's state is kept.
    change: (content: ReactElement) => {
      rerender(inApp(content));
    },
  };
}
