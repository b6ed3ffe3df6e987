import { plainStore } from '@kelvo/platform/keyValueStore';

import { belongings } from './belongings';

const personal = belongings.flatMap(({ keys }) => keys ?? []);

const personalKeys = async () =>
  (await plainStore.keys()).filter((key) => personal.some((own) => (typeof own === 'string' ? own === key : own.test(key))));

/** What the plain store holds of the present user. */
export async function ownKeys(): Promise<Record<string, string>> {
  const values = await Promise.all((await personalKeys()).map(async (key) => [key, (await plainStore.get(key)) ?? ''] as const));
  return Object.fromEntries(values);
}

export async function replaceKeys(values: Record<string, string>): Promise<void> {
  await Promise.all((await personalKeys()).map(plainStore.remove));
  await Promise.all(Object.entries(values).map(([key, value]) => plainStore.set(key, value)));
}
