import { combineReducers } from '@reduxjs/toolkit';
import { AxiosError, type AxiosResponse } from 'axios';

import { startStore } from '../../Effects/testing';
import {
  fetchSuggestedArticle,
  getIsFetchingSuggestedArticle,
  getSuggestedArticleId,
  suggestedArticleEpics,
  suggestedArticleReducer,
} from './suggestedArticle';

const refusal = (status: number) => new AxiosError('Refused', undefined, undefined, undefined, { status } as AxiosResponse);

test.each([
  ['nothing to suggest', refusal(404), undefined],
  ['a failure', refusal(500), 7],
])('clears the last suggestion when there is nothing to suggest, and keeps it after a failure: %s', async (_, answer, left) => {
  const getSuggestedArticle = jest
    .fn()
    .mockResolvedValueOnce({ data: { id: 7 } })
    .mockRejectedValue(answer);
  const store = startStore(combineReducers({ suggestedArticle: suggestedArticleReducer }), suggestedArticleEpics, { getSuggestedArticle });
  for (const expected of [7, left]) {
    store.dispatch(fetchSuggestedArticle(5));
    expect(getIsFetchingSuggestedArticle(store.getState())).toBe(true);
    await new Promise(setImmediate);
    expect([getIsFetchingSuggestedArticle(store.getState()), getSuggestedArticleId(store.getState())]).toEqual([false, expected]);
  }
});
