import { AxiosError, type InternalAxiosRequestConfig, isAxiosError } from 'axios';

import { connectedApp } from '../appConnection';
import { getAccessToken, getRefreshToken } from '../session/sessionValues';
import { isUsable } from '../session/tokenExpiry';
import { isApiUrl, lazyClient } from './createClient';
import { customUserAgent } from './headers';
import { isSessionRefused, renewSession } from './renewal';

type Request = InternalAxiosRequestConfig & { _retry?: true };

const networkError = (request: Request) => new AxiosError('Network Error', AxiosError.ERR_NETWORK, request);

async function usableToken(request: Request): Promise<string | undefined> {
  const accessToken = getAccessToken();
  if (isUsable(accessToken)) {
    return accessToken;
  }
  if (!isUsable(getRefreshToken())) {
    return undefined;
  }
  try {
    return await renewSession().newToken;
  } catch (error) {
    if (isSessionRefused(error)) {
      return undefined; // send the request without a token: some endpoints need none, and a 401 from the others signs the user out
    }
    throw networkError(request);
  }
}

async function prepareRequest(request: Request): Promise<Request> {
  for (const [name, value] of Object.entries(await customUserAgent())) {
    request.headers.set(name, value);
  }
  if (isApiUrl(request.url)) {
    const token = await usableToken(request);
    if (token) {
      request.headers.set('Access-Token', token);
    }
  }
  return request;
}

async function repeatWithNewToken(error: unknown) {
  const request = isAxiosError(error) ? (error.config as Request | undefined) : undefined;
  const isRenewable =
    isAxiosError(error) &&
    error.response?.status === 401 &&
    request &&
    !request._retry &&
    isApiUrl(request.url) &&
    isUsable(getRefreshToken());
  if (!isRenewable) {
    throw error;
  }
  request._retry = true;
  const isOutdated = request.headers.get('Access-Token') !== getAccessToken() && isUsable(getAccessToken());
  if (!isOutdated) {
    await announcedRenewal(request);
  }
  return api.request(request);
}

async function announcedRenewal(request: Request) {
  const renewal = renewSession();
  try {
    const token = await renewal.newToken;
    if (token && !renewal.isAnnounced) {
      renewal.isAnnounced = true;
      connectedApp()?.tokenRenewed(token);
    }
  } catch (error) {
    if (!isSessionRefused(error)) {
      throw networkError(request);
    }
    if (!renewal.isAnnounced) {
      renewal.isAnnounced = true;
      void connectedApp()?.resetApp();
    }
    throw error;
  }
}

/** The main client. It renews the session when needed; requests that need a new token at the same time share one renewal. */
export const api = lazyClient((client) => {
  client.interceptors.request.use(prepareRequest);
  client.interceptors.response.use(undefined, repeatWithNewToken);
});

/** In preview mode, editors see unreleased content. Once set, the header stays until the app restarts. */
export function handlePreviewMode(): void {
  if (connectedApp()?.getState().articles?.isPreviewMode) {
    api.defaults.headers['Kelvo-QA'] = true;
  }
}
