import { legacy_createStore as createStore } from '@reduxjs/toolkit';
import { act, renderHook } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';

import { useWebPage } from './useWebPage';

test('requests a chapter again when no response arrives', async () => {
  jest.useFakeTimers();
  const chapter = { ok: true, status: 200, headers: { get: () => 'text/html' }, text: async () => 'Schlaf gut' } as unknown as Response;
  const never = (_: unknown, options?: RequestInit) =>
    new Promise<Response>((_resolve, reject) => {
      options?.signal?.addEventListener('abort', () => reject(new Error('Aborted')));
    });
  const fetch = jest.fn().mockImplementationOnce(never).mockResolvedValue(chapter);
  Object.assign(globalThis, { fetch });
  const store = createStore(() => ({ auth: {} }));
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  const { result } = renderHook(() => useWebPage('https://kelvo.example/chapters/1/'), { wrapper });
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  expect(result.current).toMatchObject({ page: { html: 'Schlaf gut' }, hasFailed: false });
});
