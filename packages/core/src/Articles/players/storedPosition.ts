import { plainStore } from '@kelvo/platform/keyValueStore';

/** In seconds; 0 when no position is stored or it can't be read. */
export async function readPosition(key: string): Promise<number> {
  const position = Number(await plainStore.get(key).catch(() => null));
  return position > 0 ? position : 0;
}

/** Ignores errors, because the position is written again a moment later. */
export const writePosition = (key: string, seconds: number): Promise<void> => plainStore.set(key, String(seconds)).catch(() => undefined);
