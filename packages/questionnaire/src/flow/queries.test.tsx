import { type Client, type QuestionnaireSubmission } from '@kelvo/core/Api';
import { diet } from '@kelvo/core/Diet';
import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook } from '@testing-library/react';
import { Provider } from 'react-redux';

import { anAnswer } from '../testing/questionnaire';
import { useSubmissionSaver } from './queries';

test('makes food and recipe lists reload after a save, even those fetched while it was running', async () => {
  const answers = [anAnswer('allergies', [{ id: 6, label: 'Fisch' }])];
  const submission: QuestionnaireSubmission = { id: 1, slug: 'IBS-main', answers, completed: null, history: [] };
  const store = createStore(combineReducers({ diet }));
  const versions: number[] = [];
  const noteVersion = () => versions.push(store.getState().diet.version); // lists are cached under this version
  const client = { patch: async () => noteVersion(), get: async () => ({ data: [submission] }) } as unknown as Client;
  const queries = new QueryClient({ defaultOptions: { queries: { gcTime: Infinity } } });
  const { result } = renderHook(() => useSubmissionSaver(client), {
    wrapper: ({ children }) => (
      <Provider store={store}>
        <QueryClientProvider client={queries}>{children}</QueryClientProvider>
      </Provider>
    ),
  });
  noteVersion();
  await result.current(submission);
  noteVersion();
  expect(new Set(versions).size).toBe(3);
});
