/*
 * Checks the consents given during sign-up: the conditions of each program, the terms and privacy
 * policy of a new account, and the answer about usage data. The hooks run without their screens,
 * and the requests recorded by serve show what would reach the server. Since each act may render
 * again, the tests read result.current anew every time instead of keeping an old value.
 */
import { NavigationContext } from '@react-navigation/native';
import { act, renderHook, waitFor } from '@testing-library/react';
import { type ComponentProps, type ReactNode } from 'react';

import { TwoFactorAuthProvider, useTwoFactorAuthContext } from '../../../../Account';
import { InSignIn, serve } from '../../signIn/testing/server';
import { useContradictionCheck } from './useContradictionCheck';
import { useRegistration } from './useRegistration';
import { useTechnicalTrackingConsent } from './useTechnicalTrackingConsent';

/**
 * Offers isFocused and nothing else; the cast hides this, so a hook that calls another navigation
 * method would fail here.
 */
const navigation = { isFocused: () => true } as ComponentProps<typeof NavigationContext>['value'];
const wrapper = ({ children }: { children?: ReactNode }) => (
  <InSignIn>
    <TwoFactorAuthProvider>
      <NavigationContext.Provider value={navigation}>{children}</NavigationContext.Provider>
    </TwoFactorAuthProvider>
  </InSignIn>
);

test.each([
  ['IBS', ['diagnosis', 'minAge', 'maxAge', 'pregnancy']],
  ['IBD', ['diagnosis', 'minAge', 'pregnancy']],
])('the program %s requires the user to confirm each of %j', (program, conditions) => {
  const { result } = renderHook(() => useContradictionCheck(program));
  for (const id of conditions) {
    expect(result.current.buttonDisabled).toBe(true);
    act(() => result.current.toggleCheckbox({ id }));
  }
  expect(result.current.buttonDisabled).toBe(false);
  // Once all are confirmed, each condition is withdrawn and given again in turn. This shows that
  // every single one blocks the button, not just the last one ticked.
  for (const id of conditions) {
    act(() => result.current.toggleCheckbox({ id }));
    expect(result.current.buttonDisabled).toBe(true);
    act(() => result.current.toggleCheckbox({ id }));
  }
});

test('requires both consents for a new account, and sends the time of each', async () => {
  const requests = serve({ 'registration/start/': [200, { token: 't' }] });
  const { result } = renderHook(() => useRegistration(), { wrapper });
  const form = () => result.current.form;
  act(() => form().nicknameField.onChangeText('Ada'));
  act(() => form().emailField.onChangeText('ada@example.org'));
  act(() => form().passwordField.onChangeText('Sonnenblume-7 '));
  // Presses the button before each consent is given. Neither press may send anything, which the
  // empty request list after the loop confirms.
  for (const field of ['termsOfUseField', 'privacyPolicyField'] as const) {
    expect(form().isValidData).toBe(false);
    act(() => result.current.onRegisterBtnPress());
    act(() => form()[field].onValueChange(true));
  }
  expect([form().isValidData, requests.length]).toEqual([true, 0]);
  act(() => result.current.onRegisterBtnPress());
  await waitFor(() => expect(requests).toHaveLength(1));
  const moment = expect.stringMatching(/^\d{4}-.*Z$/);
  // The password was typed with a trailing space, which must be gone from the request.
  expect(requests[0]?.body).toMatchObject({
    password: 'Sonnenblume-7',
    acceptedTermsOfUseTimestamp: moment,
    acceptedPrivacyTimestamp: moment,
  });
});

test.each([
  [true, false],
  [false, true],
])('the answer %s to the question about usage data is saved as "do not track" %s', async (isAccepted, doNotTrack) => {
  const requests = serve({ 'metadata/': [200, {}] });
  // Both hooks are called in one render so that they share a provider; otherwise the saved answer
  // would not show up in user.
  const { result } = renderHook(() => ({ ...useTechnicalTrackingConsent(), user: useTwoFactorAuthContext().userMetaData }), { wrapper });
  act(() => result.current.setTrackingConsentAccepted(isAccepted));
  act(() => result.current.handleOnContinue());
  await waitFor(() => expect(requests).toMatchObject([{ path: 'metadata/', body: { doNotTrack } }]));
  expect(result.current.user?.doNotTrack).toBe(doNotTrack);
});
