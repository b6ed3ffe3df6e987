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

test('signs out after half an hour without activity, counted from the sign-in', () => {
  const { current } = signedIn(done);
  pass(29);
  current.onActivity();
  pass(29);
  expect(resetApp).not.toHaveBeenCalled();
  pass(1);
  expect(resetApp).toHaveBeenCalledTimes(1);
});

test('signs out immediately when the app becomes visible after 31 minutes, even if the timers were suspended', () => {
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

test('signs out at the first touch after the computer was asleep for hours', () => {
  const { current } = signedIn(done);
  jest.setSystemTime(Date.now() + 180 * MINUTE);
  current.onActivity();
  current.onActivity();
  expect(resetApp).toHaveBeenCalledTimes(1);
});

test('signs out within an hour even if the clock is set back by a year, which is longer than a timer can wait', () => {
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
