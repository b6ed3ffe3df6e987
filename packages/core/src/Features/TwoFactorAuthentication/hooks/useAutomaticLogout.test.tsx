import { act, renderHook } from '@testing-library/react';

import { resetApp, TwoFactorAuthContext, type UserMetaData } from '../../../Account';
import { useAutomaticLogout } from './useAutomaticLogout';

jest.mock('../../../Account/resetApp', () => ({ resetApp: jest.fn() }));

const MINUTE = 60_000;
const done: UserMetaData = { onboardingDoneOnDate: '2026-01-01T00:00:00.000Z', groups: [] };
const nothing = () => undefined;
const pass = (minutes: number) => act(() => jest.advanceTimersByTime(minutes * MINUTE));

function signedIn(userMetaData: UserMetaData) {
  const context = { userMetaData, updateUserMetaData: nothing, deleteSubtype: nothing, resetUserMetaData: nothing };
  return renderHook(useAutomaticLogout, {
    wrapper: ({ children }) => <TwoFactorAuthContext.Provider value={context}>{children}</TwoFactorAuthContext.Provider>,
  }).result;
}

beforeEach(() => {
  jest.useFakeTimers();
  jest.mocked(resetApp).mockReset();
});

test('half an hour without a touch signs out, counted from the sign-in on', () => {
  const { current } = signedIn(done);
  pass(29);
  current.onActivity();
  pass(29);
  expect(resetApp).not.toHaveBeenCalled();
  pass(1);
  expect(resetApp).toHaveBeenCalledTimes(1);
});

test('coming back after 31 minutes signs out at once, even if the timers slept', () => {
  const show = (visibilityState: string) => {
    Object.defineProperty(document, 'visibilityState', { configurable: true, value: visibilityState });
    document.dispatchEvent(new Event('visibilitychange'));
  };
  signedIn(done);
  show('hidden');
  jest.setSystemTime(Date.now() + 31 * MINUTE);
  expect(resetApp).not.toHaveBeenCalled();
  show('visible');
  expect(resetApp).toHaveBeenCalledTimes(1);
});

test('a computer that slept for hours signs out at the first touch', () => {
  const { current } = signedIn(done);
  jest.setSystemTime(Date.now() + 180 * MINUTE);
  current.onActivity();
  current.onActivity();
  expect(resetApp).toHaveBeenCalledTimes(1);
});

test('a clock that is put back by a year, far beyond what a timer can wait, keeps nobody signed in for longer than an hour', () => {
  signedIn(done);
  jest.setSystemTime(Date.now() - 365 * 24 * 60 * MINUTE);
  pass(59);
  expect(resetApp).not.toHaveBeenCalled();
  pass(1);
  expect(resetApp).toHaveBeenCalledTimes(1);
});

test.each([
  ['during sign-up', {}],
  ['of a study', { ...done, groups: ['ibs_study'] }],
])('a user %s is never signed out', (_, user) => {
  signedIn(user);
  pass(90);
  expect(resetApp).not.toHaveBeenCalled();
});
