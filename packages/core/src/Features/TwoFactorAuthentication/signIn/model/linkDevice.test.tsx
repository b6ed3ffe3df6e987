import { getDeviceId, setAccessToken, setDeviceId, setDeviceKey, setLoginToken, setRefreshToken } from '../../../../Api';
import { serve } from '../testing/server';
import { finishLinking, linkDevice } from './linkDevice';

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
  await expect(linkDevice()).rejects.toThrow('failed');

  serve(answers);
  await expect(finishLinking()).resolves.toBe('AAAA-BBBB-CCCC');
  expect(getDeviceId()).toBe('18');
  await expect(finishLinking()).resolves.toBeUndefined();
});
