import { setClock } from '@kelvo/platform/clock';
import { createStore } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { renderHook, waitFor } from '@testing-library/react';
import { type InternalAxiosRequestConfig } from 'axios';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';

import { api, setAccessToken } from '../../../Api';
import { useCheckForDMDeadline } from './useCheckForDMDeadline';

afterEach(() => setClock(null));

test.each([
  ['right', 12],
  ['a day ahead', 13],
])('the check is due on the planned day when the phone clock is %s', async (_, day) => {
  setClock(() => new Date(2026, 4, day, 10).getTime());
  const claims = { iat: new Date(2026, 4, 12, 10).getTime() / 1000 };
  await setAccessToken(`head.${btoa(JSON.stringify(claims)).replaceAll('=', '')}.signature`);
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => ({
    data: { date: '2026-05-12' },
    status: 200,
    statusText: '',
    headers: {},
    config,
  });
  const store = createStore(() => ({ accountInfo: { diseases: [], programType: 'IBD' } }));
  const client = new QueryClient({ defaultOptions: { queries: { gcTime: 0 } } });
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Provider store={store}>
      <QueryClientProvider client={client}>{children}</QueryClientProvider>
    </Provider>
  );
  const { result } = renderHook(() => useCheckForDMDeadline(), { wrapper });
  void result.current.refetch();
  await waitFor(() => expect(result.current.deadline).toBeDefined());
  expect(result.current.shouldShowDMModal).toBe(true);
});
