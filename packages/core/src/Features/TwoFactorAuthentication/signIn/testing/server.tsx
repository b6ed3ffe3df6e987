/*
 * Gives tests a fake server beneath the app's real API clients, and the providers that the sign-in
 * hooks need around them. Call serve before the app sends its first request, as it swaps the
 * adapter of the shared clients; a later call replaces the answers.
 */
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { type InternalAxiosRequestConfig } from 'axios';
import { type ReactNode } from 'react';

import { api, apiWithoutAuth, loginApi } from '../../../../Api';
import { ToastProvider } from '../../../../UI/toasts';
import { InGerman } from '../../../../UI/testing/InGerman';

/** Status and body of a response, or `null` if the server can't be reached. */
type Answer = [status: number, body: object] | null;

/** Mocks the server's responses by path. Returns a list to which all requests of the app are added. */
export function serve(answers: Record<string, Answer>) {
  const requests: { path: string; body: unknown; loginToken: unknown }[] = [];
  const adapter = (config: InternalAxiosRequestConfig) => {
    // Tests name paths without the prefix: "/v4/auth/metadata/" is looked up as "metadata/".
    const path = (config.url ?? '').replace(/^\/?v4\/auth\//, '');
    requests.push({ path, body: JSON.parse(String(config.data ?? 'null')), loginToken: config.headers.get('Login-Token') });
    // A null answer and an unlisted path both leave status undefined, so the request rejects
    // without a response. A 201 resolves, while a 400 rejects with its response attached.
    const [status, data] = answers[path] ?? [];
    const response = status && { data, status, statusText: '', headers: {}, config };
    return response && status < 300
      ? Promise.resolve(response)
      : Promise.reject(Object.assign(new Error('failed'), { isAxiosError: true, config, response }));
  };
  for (const client of [api, apiWithoutAuth, loginApi]) {
    client.defaults.adapter = adapter as typeof client.defaults.adapter;
  }
  // The array keeps growing after it is returned.
  return requests;
}

export function InSignIn({ children }: { children?: ReactNode }) {
  const queries = new QueryClient({ defaultOptions: { mutations: { gcTime: 0, networkMode: 'always' } } });
  return (
    <QueryClientProvider client={queries}>
      <InGerman>
        <ToastProvider>{children}</ToastProvider>
      </InGerman>
    </QueryClientProvider>
  );
}
