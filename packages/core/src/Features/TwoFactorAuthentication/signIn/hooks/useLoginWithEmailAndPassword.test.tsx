import { signingKeys } from '@kelvo/platform/signingKeys';
import { act, renderHook, waitFor } from '@testing-library/react';

import { getAccessToken, getLoginToken, setDeviceId } from '../../../../Api';
import { InSignIn, serve } from '../testing/server';
import { useLoginWithEmailAndPassword } from './useLoginWithEmailAndPassword';

const challenge = [200, { loginToken: 'challenged', challenge: 'sign me' }] as [number, object];
const possession = [200, { loginToken: 'proven' }] as [number, object];
const typed = { email: 'ada@kelvo.example', password: 'right-password' };

async function signIn(answers: Parameters<typeof serve>[0]) {
  const requests = serve({ 'login/possession/challenge/': challenge, 'login/possession/': possession, ...answers });
  const onSuccess = jest.fn();
  const onDeviceRefused = jest.fn();
  const { result } = renderHook(() => useLoginWithEmailAndPassword({ onSuccess, onDeviceRefused }), { wrapper: InSignIn });
  await waitFor(() => expect(result.current.savedProfile).toBeNull());
  act(() => result.current.form.emailField.onChangeText(typed.email));
  act(() => result.current.form.passwordField.onChangeText(` ${typed.password} `));
  act(() => result.current.onLoginWithEmailAndPassword());
  await waitFor(() => expect(result.current.isSuccess || result.current.error).toBeTruthy());
  return { requests, onSuccess, onDeviceRefused, error: result.current.error };
}

beforeEach(async () => {
  await signingKeys.create('com.kelvo.deviceKey');
  await setDeviceId(17);
});

test('verifies first the device and then the password, each with the login token from the previous response', async () => {
  const { requests, onSuccess } = await signIn({ 'login/password/': [200, { accessToken: 'a', refreshToken: 'r' }] });
  expect(requests).toEqual([
    { path: 'login/possession/challenge/', body: { device: 17 }, loginToken: undefined },
    { path: 'login/possession/', body: { signature: await signingKeys.sign('com.kelvo.deviceKey', 'sign me') }, loginToken: 'challenged' },
    { path: 'login/password/', body: typed, loginToken: 'proven' },
  ]);
  expect(onSuccess).toHaveBeenCalledTimes(1);
  expect([getAccessToken(), getLoginToken()]).toEqual(['a', null]);
});

const SOMETHING = 'Etwas ist schiefgelaufen.';
const LATER = 'Ein Fehler ist aufgetreten. Bitte versuche es später erneut.';

test.each([
  ['a wrong password', { 'login/password/': [400, { non_field_errors: ['Falsch.', 'Sehr falsch.'] }] }, 'Falsch.', false],
  ['an error without a message', { 'login/password/': [400, { non_field_errors: [] }] }, SOMETHING, false],
  ['a success without a session', { 'login/password/': [200, {}] }, SOMETHING, false],
  ['a lost connection', { 'login/possession/': null }, LATER, false],
  ['a server error', { 'login/possession/challenge/': [502, {}] }, LATER, false],
  ['too many requests', { 'login/possession/': [429, {}] }, LATER, false],
  ['maintenance', { 'login/possession/challenge/': [451, {}] }, LATER, false],
  ['a rejected signature', { 'login/possession/': [400, {}] }, LATER, true],
] as const)('shows an error, and reports a refused device only after a rejected signature: %s', async (_, answers, error, isRefused) => {
  const login = await signIn(answers as never);
  expect(login.error).toBe(error);
  expect(login.onSuccess).not.toHaveBeenCalled();
  expect(login.onDeviceRefused.mock.calls).toEqual(isRefused ? [[typed]] : []);
});

test('reports a device that has lost its key as refused, so that it can be linked again', async () => {
  await signingKeys.remove('com.kelvo.deviceKey');
  const { onDeviceRefused, requests } = await signIn({});
  expect(onDeviceRefused).toHaveBeenCalledWith(typed);
  expect(requests).toHaveLength(1);
});
