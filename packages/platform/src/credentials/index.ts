import { vault } from './vault';

export { LostSecretError } from './vault';

export interface Credentials {
  username: string;
  password: string;
}

const nameOf = (service: string) => `service ${service}`;

/** The secure credential store. */
export const credentials = {
  /** `null` means that nothing was ever stored. What can never be read again rejects with a `LostSecretError`. */
  async get(service: string): Promise<Credentials | null> {
    const text = await vault.get(nameOf(service));
    return text === undefined ? null : (JSON.parse(text) as Credentials);
  },
  async set(service: string, username: string, password: string): Promise<void> {
    const entry: Credentials = { username, password };
    await vault.set(nameOf(service), JSON.stringify(entry));
  },
  /** The stored password. Where none is, or only a lost one, a new one: callers at the same moment, in other tabs too, get the same. */
  async ensure(service: string, username: string, makePassword: () => string | Promise<string>): Promise<string> {
    const make = async () => JSON.stringify({ username, password: await makePassword() } satisfies Credentials);
    return (JSON.parse(await vault.ensure(nameOf(service), make)) as Credentials).password;
  },
};
