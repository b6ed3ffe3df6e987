import { persistStoreKey } from '@kelvo/app-config/constants';
import { PersistedStoreUtil } from '@kelvo/storage';
import { useSyncExternalStore } from 'react';

import { syncServerClock } from './tokenExpiry';

export type AuthType = 'email/password' | 'combined' | 'gesundheits-id';
export type BiometricsEnabled = 'enabled' | 'disabled';

interface SessionValues {
  accessToken: string | null;
  refreshToken: string | null;
  loginToken: string | null;
  registerToken: string | null;
  publicDeviceKey: string | null;
  publicDeviceId: string | null;
  biometricsEnabled: BiometricsEnabled | null;
  authType: AuthType;
  preferedProvider: string | null;
  /** 'true' while the user has a new recovery code and hasn't confirmed yet that they have noted it. */
  hasUnnotedCode: 'true' | null;
  /** The access token of an account that is being deleted. It outlives the session, so that an interrupted deletion can be completed. */
  deletionToken: string | null;
}
type Name = keyof SessionValues;

const nothing: SessionValues = {
  accessToken: null,
  refreshToken: null,
  loginToken: null,
  registerToken: null,
  publicDeviceKey: null,
  publicDeviceId: null,
  biometricsEnabled: null,
  authType: 'email/password',
  preferedProvider: null,
  hasUnnotedCode: null,
  deletionToken: null,
};
const names = Object.keys(nothing) as Name[];

/** The current values, in memory. Each is also written to the encrypted store, from which `loadTokens` reads them at the next start. */
const session: SessionValues = { ...nothing };
/** How often each value was set. `loadTokens` uses it to keep values that were set while it was reading the older, stored ones. */
const changes = new Map<Name, number>();
let isLoaded = false;
let subscribers: (() => void)[] = [];

export const isTokenLoaded = (): boolean => isLoaded;

export function subscribe(callback: () => void): void {
  subscribers = [...subscribers, callback];
}

export function unsubscribe(callback: () => void): void {
  subscribers = subscribers.filter((other) => other !== callback);
}

export function notify(): void {
  // `unsubscribe` replaces the array instead of changing it, so a callback may unsubscribe during this loop.
  for (const callback of subscribers) {
    callback();
  }
}

const listen = (callback: () => void) => {
  subscribe(callback);
  return () => {
    unsubscribe(callback);
  };
};

function remember(name: Name, value: SessionValues[Name]) {
  Object.assign(session, { [name]: value });
  changes.set(name, (changes.get(name) ?? 0) + 1);
}

/** In memory only: the caller removes the stored copies. */
export function forget(...forgotten: Name[]): void {
  for (const name of forgotten) {
    remember(name, nothing[name]);
  }
}

/** Tokens that are set only when the server has just issued them, so their time of issue is the server's current time. */
const arriving: ReadonlySet<Name> = new Set(['accessToken', 'loginToken', 'registerToken']);

function accessors<N extends Name>(name: N) {
  const get = (): SessionValues[N] => session[name];
  const set = (value: SessionValues[N] | null): Promise<void> => {
    remember(name, value ?? nothing[name]);
    if (value && arriving.has(name)) {
      syncServerClock(value);
    }
    notify();
    return PersistedStoreUtil.setSecureItem(persistStoreKey[name], value);
  };
  const useValue = (): SessionValues[N] => useSyncExternalStore(listen, get, get);
  return [get, set, useValue] as const;
}

export const [getAccessToken, setAccessToken, useAccessToken] = accessors('accessToken');
export const [getRefreshToken, setRefreshToken, useRefreshToken] = accessors('refreshToken');
export const [getLoginToken, setLoginToken, useLoginToken] = accessors('loginToken');
export const [getRegisterToken, setRegisterToken, useRegistrationToken] = accessors('registerToken');
export const [getDeviceKey, setDeviceKey, useDeviceKey] = accessors('publicDeviceKey');
export const [getBiometricsEnabled, setBiometricsEnabled, useBiometricsEnabled] = accessors('biometricsEnabled');
export const [getAuthType, setAuthType, useAuthType] = accessors('authType');
export const [getPreferedProvider, setPreferedProvider, usePreferedProvider] = accessors('preferedProvider');
export const [getHasUnnotedCode, setHasUnnotedCode] = accessors('hasUnnotedCode');
export const [getDeletionToken, setDeletionToken] = accessors('deletionToken');

const [getId, setId, useId] = accessors('publicDeviceId');
export const getDeviceId = getId;
export const useDeviceId = useId;
/** The server sends the id as a number; the store holds strings. */
export const setDeviceId = (id: string | number | null | undefined): Promise<void> =>
  setId(id === null || id === undefined ? null : String(id));

export async function loadTokens(): Promise<void> {
  const before = new Map(changes);
  const stored = await Promise.all(names.map((name) => PersistedStoreUtil.getSecureItem(persistStoreKey[name])));
  for (const [position, name] of names.entries()) {
    if (changes.get(name) === before.get(name)) {
      Object.assign(session, { [name]: stored[position] ?? nothing[name] });
    }
  }
  isLoaded = true;
  notify();
}
