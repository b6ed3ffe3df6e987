import { apiConfig, APP_LOCKED } from '@kelvo/app-config/constants';
import { isWebPage } from '@kelvo/platform/transfer';
import { AxiosError, type AxiosInstance, type AxiosRequestConfig, type AxiosResponse, create, isAxiosError } from 'axios';

import { connectedApp } from '../appConnection';
import { commonHeaders } from './headers';

const TIMEOUT_MS = 30_000;

type Ask = <Answer = unknown>(url: string, config?: AxiosRequestConfig) => Promise<AxiosResponse<Answer>>;
type Send = <Answer = unknown>(url: string, data?: unknown, config?: AxiosRequestConfig) => Promise<AxiosResponse<Answer>>;

/** The library takes an answer for whatever its reader wants. Here it is unknown until the endpoint names its type. */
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
 * The log-in page of a Wi-Fi, or the half that a proxy let through. Taken for the server's word, it would end a session, or call something
 * saved that nobody has got.
 */
function refuseForeignAnswer(answer: AxiosResponse<unknown>): AxiosResponse {
  const type = String(answer.headers['content-type'] ?? '');
  // What could not be parsed is handed on as the text that it was.
  const isBroken = type.includes('json') && typeof answer.data === 'string' && /^\s*[[{]/.test(answer.data) && !parses(answer.data);
  if (isBroken || isWebPage(type, answer.data)) {
    throw new AxiosError('Network Error', AxiosError.ERR_NETWORK, answer.config, answer.request);
  }
  return answer;
}

/** Built when first used: the headers read the language, which lies in the database. */
export function lazyClient(prepare: (client: AxiosInstance) => void = () => undefined): Client {
  let client: AxiosInstance | undefined;
  const built = () => {
    if (!client) {
      client = create({
        baseURL: apiConfig.djangoBaseUrl ?? '',
        // Else the library names itself there, and browsers that let it do so would hide their own name.
        headers: { 'User-Agent': false, ...commonHeaders() },
        timeout: TIMEOUT_MS,
        // Answers hold the journal. A browser keeps them readable on the disk, beyond the sign-out, unless `fetch` says otherwise.
        adapter: 'fetch',
        fetchOptions: { cache: 'no-store' },
      });
      client.interceptors.request.use((request) => {
        if (request.data === undefined) {
          request.headers.setContentType(false); // some servers look for a body where one is announced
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

/** The session's tokens must not reach anybody else: some addresses come from the server's content. */
export function isOwnAddress(url = ''): boolean {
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
