import { channel } from '@kelvo/platform/events';
import { useEffect, useState } from 'react';

/** The configuration that the app's entry point sets at the start. It is never stored. */
const values = new Map<string, unknown>();
const changes = channel();

/** Returns the fallback if the value is missing or falsy: `false`, 0, an empty text or `null`. */
export function getConfig<T>(key: string, fallback: T): T;
export function getConfig<T = unknown>(key: string): T | undefined;
export function getConfig(key: string, fallback?: unknown): unknown {
  return values.get(key) || fallback;
}

export function setConfig(key: string, value: unknown): void {
  values.set(key, value);
  changes.emit(key);
}

export function setConfigs(configs: Record<string, unknown>): void {
  for (const [key, value] of Object.entries(configs)) {
    setConfig(key, value);
  }
  const programs = configs.programs as { IBS?: unknown } | undefined;
  if (!programs?.IBS) {
    throw new Error('programs is empty, please add the "programs" key to the config file');
  }
}

export function clearConfig(key: string): void {
  values.delete(key);
}

export function clearConfigs(): void {
  values.clear();
}

/** Returns the value, and re-renders when the key is set again. */
export function useConfig<T>(key: string, fallback: T): T;
export function useConfig<T = unknown>(key: string): T | undefined;
export function useConfig(key: string, fallback?: unknown): unknown {
  const [value, setValue] = useState<{ current: unknown }>(() => ({ current: getConfig(key, fallback) }));
  useEffect(
    () =>
      changes.on(key, () => {
        setValue({ current: getConfig(key, fallback) });
      }),
    // `fallback` is left out: an inline literal would cause a new subscription at each render. A stale fallback is good enough.
    // eslint-disable-next-line react/exhaustive-deps
    [key],
  );
  return value.current;
}
