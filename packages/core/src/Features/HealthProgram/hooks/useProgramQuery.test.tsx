import { network } from '@kelvo/platform/network';
import { combineReducers } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { render, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';

import { articlesEpics, articlesReducer, patchArticleProgressInit } from '../../../Articles';
import { diet } from '../../../Diet';
import { startStore } from '../../../Effects/testing';
import { useProgramQuery } from './useProgramQuery';

test.each([
  ['sends a failed progress report again before it requests program data', true, ['report', 'report', 'weeks', 'courses']],
  ['does not repeat a failed progress report while the user is offline', false, ['report', 'weeks', 'courses']],
])('%s', async (_, isConnected, requests) => {
  jest.spyOn(network, 'fetchRecent').mockResolvedValue({ isConnected });
  const sent: string[] = [];
  const patchArticleProgress = async () => {
    sent.push('report');
    if (sent.length === 1) {
      throw new Error('Network Error');
    }
    return { status: 204 };
  };
  const store = startStore(combineReducers({ articles: articlesReducer, diet }), articlesEpics, { patchArticleProgress });
  store.dispatch(patchArticleProgressInit({ articleId: 4, programId: 5, progress: 1 }));

  const ask = (name: string) => async () => ({ data: sent.push(name) });
  function Program() {
    useProgramQuery({ queryKey: ['weeks'], ask: ask('weeks') });
    useProgramQuery({ queryKey: ['courses'], ask: ask('courses') });
    return null;
  }
  render(
    <Provider store={store}>
      <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } })}>
        <Program />
      </QueryClientProvider>
    </Provider>,
  );
  await waitFor(() => expect(sent).toContain('courses'));
  expect(sent).toEqual(requests);
});
