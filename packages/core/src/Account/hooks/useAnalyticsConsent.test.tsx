/*
 * Runs the hook inside the real provider and reads the analytics log to see which user each event
 * carries.
 */
import { fireEvent, getAnalyticsLogs } from '@kelvo/analytics';
import { act, renderHook } from '@testing-library/react';

import { TwoFactorAuthProvider, useTwoFactorAuthContext } from '../TwoFactorAuthProvider';
import { useAnalyticsConsent } from './useAnalyticsConsent';

test('adds the user’s name to events only while they consent', async () => {
  const { result } = renderHook(
    () => {
      useAnalyticsConsent();
      return useTwoFactorAuthContext();
    },
    { wrapper: TwoFactorAuthProvider },
  );
  // The update runs in act so that the hook's effect has switched tracking before the event fires.
  const named = async (doNotTrack?: boolean) => {
    act(() => result.current.updateUserMetaData({ username: 'ada', doNotTrack }));
    await fireEvent({ name: 'open_chat' });
    return (JSON.parse(getAnalyticsLogs()) as { user?: string }[]).at(-1)?.user;
  };
  // The calls share one provider and run in order; the last one shows that consent can be
  // withdrawn.
  expect([await named(), await named(true), await named(false), await named(true)]).toEqual(['anonymous', 'anonymous', 'ada', 'anonymous']);
});
