import { type ObjectDatabase } from '../types';

/** Everything a database holds, as plain text. */
export const contentOf = (database: ObjectDatabase) =>
  JSON.stringify(database.schema.map(({ name }) => [name, database.objects(name).slice()]));

export const key = (seed: number) => Uint8Array.from({ length: 64 }, (_, index) => (index * 7 + seed) % 256);
