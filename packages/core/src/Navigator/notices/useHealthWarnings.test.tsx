/*
 * Tests when health warnings appear and in which order, with a real local database, real
 * navigators and the real alert host. `start` opens the sign-in page; from there each step goes
 * through `happen`, which lets the database and React settle before the next expectation. `text`
 * then reads the dialog, and gives undefined while none is open.
 */
import { localDatabase, openLocalDatabase } from '@kelvo/database';
import { AlertHost } from '@kelvo/platform/alerts';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';

import { LanguageProvider, setLanguageFacts } from '../../Language';
import { navigate, navigationRef, replaceRoot } from '../../Routes';
import { useHealthWarnings } from './useHealthWarnings';

// Runs the task at once, so that a warning doesn't depend on the end of an animation. There is
// nothing left to cancel by then.
jest.mock('@kelvo/platform/interactions', () => ({
  runAfterInteractions: (task: () => void) => {
    task();
    return { cancel: () => undefined };
  },
}));

function Warnings() {
  useHealthWarnings();
  return null;
}

/**
 * Two nested stacks: the editor's route lies in the state of the inner one, below "App", so the
 * hook finds it only by searching the nested states.
 */
const [Root, Inner] = [createStackNavigator(), createStackNavigator()];
const Page = () => null;
const SignedIn = () => (
  <Inner.Navigator screenOptions={{ headerShown: false }}>
    {['Home', 'TrackingModal', 'Notice'].map((name) => (
      <Inner.Screen key={name} name={name} component={Page} />
    ))}
  </Inner.Navigator>
);

/** Renders the app with the sign-in page open. */
async function start() {
  setLanguageFacts({ storedLanguage: () => 'en', onboardingDoneOnDate: () => undefined });
  await openLocalDatabase();
  await act(async () => {
    render(
      <LanguageProvider>
        <Warnings />
        <NavigationContainer ref={navigationRef}>
          <Root.Navigator screenOptions={{ headerShown: false }}>
            <Root.Screen name="TwoFactorAuthentication" component={Page} />
            <Root.Screen name="App" component={SignedIn} />
          </Root.Navigator>
        </NavigationContainer>
        <AlertHost />
      </LanguageProvider>,
    );
  });
}

/** Runs the event and waits for the database, which notifies its listeners a moment after a write. */
const happen = (event: () => unknown) =>
  act(async () => {
    event();
    await localDatabase.flush();
  });
/**
 * Creates all the warnings in a single write, so the hook sees them together and has to choose
 * which comes first.
 */
const store = (...types: string[]) =>
  happen(() => localDatabase.write(() => types.forEach((type) => localDatabase.create('TrackingWarning', { id: type, type }))));
const understand = () => happen(() => fireEvent.click(screen.getByRole('button', { name: 'Understood' })));
const text = () => screen.queryByRole('alertdialog', { name: 'Warning!' })?.textContent;

test('shows two warnings one after the other once the user is signed in, each with advice on whom to call', async () => {
  await start();
  await store('EXTREME_PAIN', 'BLOOD_IN_STOOL');
  expect(text()).toBeUndefined();
  await happen(() => replaceRoot('App'));
  // Blood comes first although it was stored second. The `s` flag lets the dots match the blank
  // line between the message and the advice.
  expect(text()).toMatch(/You added blood to your stool tracking\..*call 112 at once.*call your doctor today/s);
  await understand();
  expect(text()).toMatch(/You added extreme symptom-levels.*call 112 at once/s);
  // Both warnings are confirmed now, so none is waiting any more.
  await understand();
  expect(text()).toBeUndefined();
});

test('holds a warning back until the tracking editor is closed, even while another screen covers the editor', async () => {
  await start();
  await happen(() => replaceRoot('App'));
  await happen(() => navigate('TrackingModal'));
  await store('VOMITING');
  // The editor stays in the stack below this page, so a check of the current page alone would let
  // the warning through here.
  await happen(() => navigate('Notice'));
  await happen(() => navigationRef.goBack());
  expect(text()).toBeUndefined();
  // The first step back only uncovered the editor; this one removes it from the stack, and the
  // warning may appear.
  await happen(() => navigationRef.goBack());
  expect(text()).toMatch(/You tracked vomiting/);
  await understand();
});
