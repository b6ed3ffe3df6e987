import { getDeviceId, setAccessToken, setDeviceId, setDeviceKey, setLoginToken, setRefreshToken } from '../../../../Api';
import { serve } from '../testing/server';
import { finishLinking, linkDevice } from './linkDevice';
import { createRecoveryCode, endUnnotedCode, hasUnnotedCode } from './newRecoveryCode';

const answers = { 'device/': [200, {}], 'recovery-code/generate/': [200, { code: 'AAAA-BBBB-CCCC', device: 18 }] } as Parameters<
  typeof serve
>[0];

/** What a sign-in leaves on a device that is linked to somebody else. */
async function signIn({ withRecoveryCode }: { withRecoveryCode: boolean }) {
  await Promise.all([setDeviceKey('of the device'), setDeviceId(17)]);
  await Promise.all([setAccessToken('a'), setRefreshToken('r'), setLoginToken(withRecoveryCode ? 'l' : null)]);
}

test.each([
  ['before the server knew the device', 'device/', true],
  ['before the new recovery code arrived', 'recovery-code/generate/', true],
  ['before the first recovery code arrived', 'recovery-code/generate/', false],
])('a linking that was cut off %s is finished by the next start, once', async (_, lost, withRecoveryCode) => {
  await signIn({ withRecoveryCode });
  serve({ ...answers, [lost]: null });
  await endUnnotedCode();
  await expect(linkDevice()).rejects.toThrow('failed');

  serve(answers);
  await expect(finishLinking()).resolves.toBe('AAAA-BBBB-CCCC');
  expect(getDeviceId()).toBe('18');
  await expect(finishLinking()).resolves.toBeUndefined();
});

test.each<[string, Parameters<typeof serve>[0][string], boolean]>([
  ['has come', [200, { code: 'AAAA-BBBB-CCCC' }], true],
  ['may have got lost', null, true],
  ['was refused, so that the former one counts', [403, {}], false],
])('a new recovery code that %s waits to be noted: %s', async (_, answer, isWaiting) => {
  await endUnnotedCode();
  serve({ 'recovery-code/generate/': answer });
  await createRecoveryCode().catch(() => undefined);
  expect(hasUnnotedCode()).toBe(isWaiting);
  await endUnnotedCode();
  expect(hasUnnotedCode()).toBe(false);
});
