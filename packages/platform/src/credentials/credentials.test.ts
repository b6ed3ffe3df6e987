import { browserStore } from '../browserStore';
import { credentials } from './index';

test('keeps credentials that nobody can read on disk; two first uses at once share one key', async () => {
  await expect(credentials.get('first')).resolves.toBeNull();
  await Promise.all([credentials.set('first', 'realm', 'secret one'), credentials.set('second', 'file', 'secret two')]);
  await expect(credentials.get('first')).resolves.toEqual({ username: 'realm', password: 'secret one' });
  await expect(credentials.get('second')).resolves.toEqual({ username: 'file', password: 'secret two' });

  const written = await browserStore<{ bytes: ArrayBuffer }>('kelvo.credentials').entries();
  expect(written.map(([, { bytes }]) => new TextDecoder().decode(bytes)).join()).not.toContain('secret');
  const [[, key] = []] = await browserStore<CryptoKey>('kelvo.credentials.key').entries();
  expect(key?.extractable).toBe(false);
});

test('what can’t be read is an error and never "none"', async () => {
  await credentials.set('service', 'name', 'password');
  await browserStore('kelvo.credentials.key').clear();
  await expect(credentials.get('service')).rejects.toThrow('missing');
  await credentials.set('another', 'name', 'password'); // makes a new key
  await expect(credentials.get('service')).rejects.toThrow("can't read");
});
