/*
 * Runs the credential store against real encryption and opens its two underlying stores directly,
 * to inspect what was written and to remove or block the key. The cases separate a secret that is
 * lost for good, which `ensure` replaces, from a key that is unreadable for a while, which must
 * leave the secret untouched.
 */
import { browserStore } from '../browserStore';
import { credentials, LostSecretError } from './index';

/**
 * Must be the same name as in the vault, or the tests would look at and change a store that
 * nothing else uses.
 */
const wrappingKeys = browserStore<CryptoKey>('kelvo.credentials.key');

test('stores credentials encrypted, with a key that can’t be exported', async () => {
  await expect(credentials.get('first')).resolves.toBeNull();
  // Run together on purpose: both calls may find no key and generate one, yet both secrets must
  // end up sealed with the key that stays stored.
  await Promise.all([credentials.set('first', 'realm', 'secret one'), credentials.set('second', 'file', 'secret two')]);
  await expect(credentials.get('first')).resolves.toEqual({ username: 'realm', password: 'secret one' });
  await expect(credentials.get('second')).resolves.toEqual({ username: 'file', password: 'secret two' });

  const written = await browserStore<{ bytes: ArrayBuffer }>('kelvo.credentials').entries();
  expect(written.map(([, secret]) => new TextDecoder().decode(secret?.bytes)).join()).not.toContain('secret');
  // The default `[]` leaves `key` undefined when the store is empty, so the expectation fails
  // instead of the destructuring.
  const [[, key] = []] = await wrappingKeys.entries();
  expect(key?.extractable).toBe(false);
});

test('tabs that start at the same moment agree on one password', async () => {
  const tabs: (typeof credentials)[] = [];
  for (let tab = 0; tab < 3; tab++) {
    // An isolated module registry gives each round its own copy of the modules, as separate tabs
    // have. They share only what is stored.
    await jest.isolateModulesAsync(async () => {
      tabs.push((await import('./index')).credentials);
    });
  }
  const passwords = await Promise.all(tabs.map((tab, index) => tab.ensure('new', 'name', () => `password ${index}`)));
  expect(new Set(passwords).size).toBe(1);
  expect(await credentials.get('new')).toEqual({ username: 'name', password: passwords[0] });
});

test('get() rejects when a stored secret can never be read again, and ensure() replaces it once', async () => {
  await credentials.set('service', 'name', 'password');
  // The sealed entry stays, so `get` finds a secret without a key.
  await wrappingKeys.clear();
  await expect(credentials.get('service')).rejects.toThrow(LostSecretError);
  await credentials.set('another', 'name', 'password'); // makes a new key
  // A key exists again, but it isn't the one that sealed this entry. AES-GCM detects that when
  // decrypting, so the error now comes from the other branch of `open`.
  await expect(credentials.get('service')).rejects.toThrow(LostSecretError);
  expect(await credentials.ensure('service', 'name', () => 'new')).toBe('new');
  // The replacement can be read, so `makePassword` isn't called and "newer" is never used.
  expect(await credentials.ensure('service', 'name', () => 'newer')).toBe('new');
});

test('a key that the browser refuses to read for a while is not replaced', async () => {
  await credentials.set('locked', 'name', 'password');
  const [[name, key] = ['']] = await wrappingKeys.entries();
  await wrappingKeys.set(name, null as never); // WebKit returns `null` while the phone is locked
  // `ensure` removes an entry only after a `LostSecretError` and passes other errors on, so the
  // old password is still there when the key returns.
  await expect(credentials.ensure('locked', 'name', () => 'new')).rejects.toThrow('refuses');
  await wrappingKeys.set(name, key as CryptoKey);
  expect(await credentials.ensure('locked', 'name', () => 'new')).toBe('password');
});
