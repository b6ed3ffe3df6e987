import { getDeviceId, setAccessToken, setDeviceId, setDeviceKey, setLoginToken, setRefreshToken } from '../../../../Api';
import { serve } from '../testing/server';
import { finishLinking, linkDevice } from './linkDevice';
import { createRecoveryCode, markRecoveryCodeNoted, hasUnnotedCode } from './newRecoveryCode';

const answers = { 'device/': [200, {}], 'recovery-code/generate/': [200, { code: 'AAAA-BBBB-CCCC', device: 18 }] } as Parameters<
  typeof serve
>[0];

/** Stores the tokens of a new sign-in on a device that is linked to another account. */
async function signIn({ withRecoveryCode }: { withRecoveryCode: boolean }) {
  await Promise.all([setDeviceKey('of the device'), setDeviceId(17)]);
  await Promise.all([setAccessToken('a'), setRefreshToken('r'), setLoginToken(withRecoveryCode ? 'l' : null)]);
}

test.each([
  ['before the server knew the device', 'device/', true],
  ['before the new recovery code arrived', 'recovery-code/generate/', true],
  ['before the first recovery code arrived', 'recovery-code/generate/', false],
])('the next app start completes a linking that was interrupted %s, but only once', async (_, lost, withRecoveryCode) => {
  await signIn({ withRecoveryCode });
  serve({ ...answers, [lost]: null });
  await markRecoveryCodeNoted();
  await expect(linkDevice()).rejects.toThrow('failed');

  serve(answers);
  await expect(finishLinking()).resolves.toBe('AAAA-BBBB-CCCC');
  expect(getDeviceId()).toBe('18');
  await expect(finishLinking()).resolves.toBeUndefined();
});

test.each<[string, Parameters<typeof serve>[0][string], boolean]>([
  ['it has arrived', [200, { code: 'AAAA-BBBB-CCCC' }], true],
  ['the response is lost', null, true],
  ['the request is refused, so that the old code stays valid', [403, {}], false],
])('remembers to show a new recovery code unless the server refuses to create one: %s', async (_, answer, isWaiting) => {
  await markRecoveryCodeNoted();
  serve({ 'recovery-code/generate/': answer });
  await createRecoveryCode().catch(() => undefined);
  expect(hasUnnotedCode()).toBe(isWaiting);
  await markRecoveryCodeNoted();
  expect(hasUnnotedCode()).toBe(false);
});
