import { apiConfig, APP_LOCKED } from '@kelvo/app-config/constants';
import { isWebPage } from '@kelvo/platform/transfer';
import { AxiosError, type AxiosInstance, type AxiosRequestConfig, type AxiosResponse, create, isAxiosError } from 'axios';

import { connectedApp } from '../appConnection';
import { commonHeaders } from './headers';

const TIMEOUT_MS = 30_000;

type Ask = <Answer = unknown>(url: string, config?: AxiosRequestConfig) => Promise<AxiosResponse<Answer>>;
type Send = <Answer = unknown>(url: string, data?: unknown, config?: AxiosRequestConfig) => Promise<AxiosResponse<Answer>>;

/** Axios types response data as `any`. Here it is `unknown` unless the caller names its type. */
export interface Client extends Pick<AxiosInstance, 'defaults' | 'interceptors' | 'request'> {
  get: Ask;
  delete: Ask;
  post: Send;
  patch: Send;
}

const parses = (text: string): boolean => {
  try {
    JSON.parse(text);
    return true;
  } catch {
    return false;
  }
};

/**
 * Rejects answers that don't come from our API: the log-in page of a public Wi-Fi, or JSON that a proxy cut off. Taken as valid, such an
 * answer could end the session, or make the app report data as saved that never reached the server.
 */
function refuseForeignAnswer(answer: AxiosResponse<unknown>): AxiosResponse {
  const type = String(answer.headers['content-type'] ?? '');
  // If axios can't parse the JSON, `data` is still a string.
  const isBroken = type.includes('json') && typeof answer.data === 'string' && /^\s*[[{]/.test(answer.data) && !parses(answer.data);
  if (isBroken || isWebPage(type, answer.data)) {
    throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, answer.config, answer.request);
  }
  return answer;
}

/** Creates the client on its first use: the headers contain the language, which is read from the database. */
export function lazyClient(prepare: (client: AxiosInstance) => void = () => undefined): Client {
  let client: AxiosInstance | undefined;
  const built = () => {
    if (!client) {
      client = create({
        baseURL: apiConfig.djangoBaseUrl ?? '',
        // Otherwise axios sends its own "User-Agent", which replaces the browser's in browsers that allow it.
        headers: { 'User-Agent': false, ...commonHeaders() },
        timeout: TIMEOUT_MS,
        // Responses contain health data. Without 'no-store', the browser would keep them on disk, readable even after the sign-out.
        adapter: 'fetch',
        fetchOptions: { cache: 'no-store' },
      });
      client.interceptors.request.use((request) => {
        if (request.data === undefined) {
          request.headers.setContentType(false); // some servers expect a body when there is a content type
        }
        return request;
      });
      client.interceptors.response.use(refuseForeignAnswer, (error: unknown) => {
        if (isAxiosError(error) && error.response?.status === APP_LOCKED) {
          connectedApp()?.locked();
        }
        throw error;
      });
      prepare(client);
    }
    return client;
  };
  return new Proxy({} as Client, {
    get(_, name) {
      const property: unknown = Reflect.get(built(), name);
      return typeof property === 'function' ? property.bind(built()) : property;
    },
    set: (_, name, value) => Reflect.set(built(), name, value),
  });
}

/** Whether the URL belongs to our API. Some URLs come from program content, and other servers must never get the session's tokens. */
export function isApiUrl(url = ''): boolean {
  if (!/^([a-z][a-z\d+.-]*:)?\/\//i.test(url)) {
    return true;
  }
  try {
    const page = globalThis.location?.href;
    const base = new URL(apiConfig.djangoBaseUrl ?? '', page);
    const address = new URL(url, page);
    return address.origin === base.origin && address.pathname.startsWith(base.pathname);
  } catch {
    return false;
  }
}
