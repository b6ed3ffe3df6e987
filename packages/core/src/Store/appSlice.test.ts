import { createFoodItem, openLocalDatabase } from '@kelvo/database';
import { combineReducers } from '@reduxjs/toolkit';

import { contentLanguageChanged, setAppLocale } from '../Effects';
import { startStore } from '../Effects/testing';
import { appEpics, appReducer } from './appSlice';

test('downloads all content again after a language change, and when the database has lost it', async () => {
  await openLocalDatabase();
  const isAskedAnew = (previousLocale: string) => {
    const { dispatch, seen } = startStore(combineReducers({ app: appReducer }), appEpics);
    dispatch(setAppLocale(previousLocale));
    seen.length = 0;
    dispatch(setAppLocale('de'));
    return seen.some(contentLanguageChanged.match);
  };
  expect(isAskedAnew('de')).toBe(true);
  createFoodItem({ id: 1, name: 'Brot' } as never);
  expect([isAskedAnew('de'), isAskedAnew('en')]).toEqual([false, true]);
});
