import { plainStore } from '@kelvo/platform/keyValueStore';

/** Seconds; 0 where nothing is known, and when it can't be read. */
export async function readPosition(key: string): Promise<number> {
  const position = Number(await plainStore.get(key).catch(() => null));
  return position > 0 ? position : 0;
}

/** A position that is lost is written again in a moment. */
export const writePosition = (key: string, seconds: number): Promise<void> => plainStore.set(key, String(seconds)).catch(() => undefined);
