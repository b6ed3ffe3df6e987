import { vault } from './vault';

export { LostSecretError } from './vault';

export interface Credentials {
  username: string;
  password: string;
}

const nameOf = (service: string) => `service ${service}`;

/** Stores user names and passwords, encrypted on disk. */
export const credentials = {
  /** Resolves with `null` when nothing was ever stored. Rejects with a `LostSecretError` when the entry can never be read again. */
  async get(service: string): Promise<Credentials | null> {
    const text = await vault.get(nameOf(service));
    return text === undefined ? null : (JSON.parse(text) as Credentials);
  },
  async set(service: string, username: string, password: string): Promise<void> {
    const entry: Credentials = { username, password };
    await vault.set(nameOf(service), JSON.stringify(entry));
  },
  /**
   * Resolves with the stored password. If there is none, or it can never be read again, stores a new one. Simultaneous callers get the same
   * password, even in other tabs, unless two tabs replace an unreadable one at the same time.
   */
  async ensure(service: string, username: string, makePassword: () => string | Promise<string>): Promise<string> {
    const make = async () => JSON.stringify({ username, password: await makePassword() } satisfies Credentials);
    return (JSON.parse(await vault.ensure(nameOf(service), make)) as Credentials).password;
  },
};
