import { vault } from './vault';

export interface Credentials {
  username: string;
  password: string;
}

/** The secure credential store. A failed read rejects; `null` means that nothing was ever stored. */
export const credentials = {
  async get(service: string): Promise<Credentials | null> {
    const text = await vault.get(`service ${service}`);
    return text === undefined ? null : (JSON.parse(text) as Credentials);
  },
  async set(service: string, username: string, password: string): Promise<void> {
    const entry: Credentials = { username, password };
    await vault.set(`service ${service}`, JSON.stringify(entry));
  },
};
