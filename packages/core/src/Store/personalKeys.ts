import { plainStore } from '@kelvo/platform/keyValueStore';

import { belongings } from './belongings';

const personal = belongings.flatMap(({ keys }) => keys ?? []);

const personalKeys = async () =>
  (await plainStore.keys()).filter((key) => personal.some((own) => (typeof own === 'string' ? own === key : own.test(key))));

/** The current user's keys in the plain store, with their values. */
export async function ownKeys(): Promise<Record<string, string>> {
  const values = await Promise.all((await personalKeys()).map(async (key) => [key, (await plainStore.get(key)) ?? ''] as const));
  return Object.fromEntries(values);
}

export async function replaceKeys(values: Record<string, string>): Promise<void> {
  await Promise.all((await personalKeys()).map(plainStore.remove));
  await Promise.all(Object.entries(values).map(([key, value]) => plainStore.set(key, value)));
}
