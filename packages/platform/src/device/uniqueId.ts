import { uuid4 } from '../cryptography';
import { plainStore } from '../keyValueStore';

const key = 'uniqueDeviceId';
let known: Promise<string> | undefined;

async function readOrCreate(): Promise<string> {
  const stored = await plainStore.get(key);
  if (stored) {
    return stored;
  }
  const id = uuid4();
  await plainStore.set(key, id);
  return id;
}

/** A random id that names this installation. */
export function uniqueId(): Promise<string> {
  known ??= readOrCreate().catch((error: unknown) => {
    known = undefined;
    throw error;
  });
  return known;
}
