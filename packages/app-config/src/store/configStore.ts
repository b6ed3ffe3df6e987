import { channel } from '@kelvo/platform/events';
import { useEffect, useState } from 'react';

/** What the entry knows about this app: filled once at start, read everywhere, never stored. */
const values = new Map<string, unknown>();
const changes = channel();

/** The stored value when it says something; a stored false, 0, empty text or null gives the fallback too. */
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

/** Redraws the screen whenever the key is set again. */
export function useConfig<T>(key: string, fallback: T): T;
export function useConfig<T = unknown>(key: string): T | undefined;
export function useConfig(key: string, fallback?: unknown): unknown {
  const [value, setValue] = useState<{ current: unknown }>(() => ({ current: getConfig(key, fallback) }));
  useEffect(
    () =>
      changes.on(key, () => {
        setValue({ current: getConfig(key, fallback) });
      }),
    // The fallback is often written in place and new at each drawing; the one of the last registration serves.
    // eslint-disable-next-line react/exhaustive-deps
    [key],
  );
  return value.current;
}
