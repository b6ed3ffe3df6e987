/*
 * Tests the control group's app as a whole: greeting, questionnaires, reminders and pending links.
 * `openAt` sets the clock and the program, answers all requests from memory and renders the stack
 * inside the providers it needs. The tests then click cards and look at the current route, the
 * analytics log and the number of requests. What the server would return lies in `released`, which
 * a test can replace while the app is open.
 */
import { getAnalyticsLogs } from '@kelvo/analytics';
import { setConfig } from '@kelvo/app-config';
import { setClock } from '@kelvo/platform/clock';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { legacy_createStore as createStore } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';

import { TwoFactorAuthContext, type UserMetaData } from '../../Account';
import { api } from '../../Api';
import { getCurrentRoute, navigationRef } from '../../Routes';
import { ToastProvider } from '../../UI/toasts';
import { InGerman } from '../../UI/testing/InGerman';
import { turnTo } from '../../UI/testing/turnTo';
import { ShamAppStack } from './ShamAppStack';

const nothing = () => undefined;
/**
 * The disease selects the program in the configuration, and the group is the control group whose
 * app is tested here.
 */
const konrad: UserMetaData = { nickname: 'Konrad', diseases: ['IBS'], groups: ['ibs_control_group'] };
const questionnaire = (id: number, progress: number | string, active = true) => ({
  id,
  title: `Frage ${id}`,
  questionnaire_slug: `slug-${id}`,
  progress,
  active,
});
/**
 * One of each kind: 7 is completed, 8 is open and not yet begun, and 9 is still locked because it
 * isn't active.
 */
const questionnaires = [questionnaire(7, '1'), questionnaire(8, 0), questionnaire(9, 0, false)];
/**
 * Read anew at each request, so a test can release a questionnaire later. It is reset before each
 * test, or that release would leak into the next one.
 */
let released = questionnaires;
beforeEach(() => {
  released = questionnaires;
});

// The stack loads its screens lazily. On a busy machine that takes longer than `findByText` waits.
beforeAll(() => Promise.all([import('../../Features/ShamApp/screens'), import('../../Features/HealthProgram/screens')]), 30_000);

/** The same root navigator as in the app, because deep links name every navigator on their way. */
const Root = createStackNavigator();

/** Opens the control group's app at this hour. Returns a function that counts the requests for questionnaires. */
async function openAt(hour: number, milestones: object = {}) {
  // Months count from 0, so this is 10 March 2026 at the given hour, in local time.
  setClock(() => new Date(2026, 2, 10, hour).getTime());
  setConfig('programs', { IBS: { id: 5 } });
  const asked: string[] = [];
  // Takes the place of the network in the API client. It notes each address, then answers the one
  // for reminders with `milestones` and any other with the questionnaires.
  api.defaults.adapter = async (config) => {
    const { url = '' } = config;
    asked.push(url);
    return { status: 200, data: url.endsWith('/user-modal/') ? milestones : released, config } as never;
  };
  const account = { userMetaData: konrad, updateUserMetaData: nothing, deleteSubtype: nothing, resetUserMetaData: nothing };
  render(
    <InGerman>
      <ToastProvider>
        <Provider store={createStore(() => ({ articles: { reportsUnderWay: 0, unsentProgress: {} } }))}>
          <QueryClientProvider client={new QueryClient()}>
            <TwoFactorAuthContext.Provider value={account}>
              <NavigationContainer ref={navigationRef}>
                <Root.Navigator screenOptions={{ headerShown: false }}>
                  <Root.Screen name="ShamApp" component={ShamAppStack} />
                </Root.Navigator>
              </NavigationContainer>
            </TwoFactorAuthContext.Provider>
          </QueryClientProvider>
        </Provider>
      </ToastProvider>
    </InGerman>,
  );
  // The nickname on the dashboard shows that the lazily loaded screen has been rendered.
  await screen.findByText('Konrad!');
  // The 5 in the address is the program's id from the configuration above. Other requests don't
  // count.
  return () => asked.filter((url) => url === 'v3/programmes/5/questionnaires-article/').length;
}

// The hours 4 and 5 lie on either side of a change of greeting. Late at night, at 23 as at 4, the
// neutral one is used.
test.each([
  [4, 'Hallo,'],
  [5, 'Guten Morgen,'],
  [12, 'Guten Tag,'],
  [18, 'Guten Abend,'],
  [23, 'Hallo,'],
])('at %i o’clock the dashboard says "%s"', async (hour, greeting) => {
  await openAt(hour);
  expect(screen.getByText(greeting)).toBeTruthy();
});

test('opens a released questionnaire, but not one that is still locked', async () => {
  const timesAsked = await openAt(9);
  expect(timesAsked()).toBe(1);
  // The week follows from the position in the list, four weeks apart: 0, 4 and 8.
  expect(screen.getAllByText(/Woche/).map(({ textContent }) => textContent)).toEqual([0, 4, 8].map((week) => `Fragebogen | Woche ${week}`));
  expect(screen.getByTestId('article-card-7-completed')).toBeTruthy();

  // The locked card is clicked first. If it did react, its id would turn up in the log that is
  // checked below.
  fireEvent.click(screen.getByTestId('article-card-9'));
  fireEvent.click(screen.getByTestId('article-card-8'));
  await waitFor(() => expect(getCurrentRoute()).toMatchObject({ name: 'Questionnaire', params: { slug: 'slug-8' } }));
  // Waits for the entry of 8 before checking that 9 is absent; otherwise that check could pass
  // merely because nothing had been logged yet.
  await waitFor(() => expect(getAnalyticsLogs()).toContain('"article_id": 8'));
  expect(getAnalyticsLogs()).not.toContain('"article_id": 9');

  act(() => navigationRef.goBack());
  // Coming back to the dashboard asks again, so progress made in the questionnaire can show.
  await waitFor(() => expect(timesAsked()).toBe(2));
});

test('opens a questionnaire that was released while the app was in the background for days, and greets for the present hour', async () => {
  const timesAsked = await openAt(9);
  await turnTo('hidden');
  // Keeps 7 and 8 as they were and makes 9 active.
  released = [...questionnaires.slice(0, 2), questionnaire(9, 0)];
  // 7 April at 19:00, exactly four weeks after the start. The greeting must follow the new hour,
  // though the dashboard was first rendered at 9.
  setClock(() => new Date(2026, 3, 7, 19).getTime());
  await turnTo('visible');
  expect(screen.getByText('Guten Abend,')).toBeTruthy();
  // The card is there all the time, so the test waits for its disabled mark to go, which happens
  // once the new answer has arrived.
  await waitFor(() => expect(screen.getByTestId('article-card-9').getAttribute('aria-disabled')).toBeNull());
  // One request at the start and one on the return to the foreground.
  expect(timesAsked()).toBe(2);
  fireEvent.click(screen.getByTestId('article-card-9'));
  await waitFor(() => expect(getCurrentRoute()).toMatchObject({ name: 'Questionnaire', params: { slug: 'slug-9' } }));
});

test('follows the link of a notification that was tapped before the sign-in, once', async () => {
  // Must be stored before the app opens, as a tap before the sign-in would have done. The first
  // segment names the page, the second the questionnaire.
  await plainStore.set('@pending_deep_link', 'kelvo://questionnaire/slug-7');
  await openAt(9);
  await waitFor(() => expect(getCurrentRoute()).toMatchObject({ name: 'Questionnaire', params: { slug: 'slug-7' } }));
  // The link is removed once followed, so a later start doesn't open the questionnaire again.
  expect(await act(() => plainStore.get('@pending_deep_link'))).toBeNull();
});

test('opens a due questionnaire from its reminder', async () => {
  // The adapter returns this object for the request about reminders, and its slug decides which
  // questionnaire the button opens.
  await openAt(9, { t1_questionnaire_reminder: { questionnaire_slug: 'slug-8' } });
  fireEvent.click(await screen.findByTestId('programs.modal.T0unlocked.greenbutton'));
  await waitFor(() => expect(getCurrentRoute()).toMatchObject({ name: 'Questionnaire', params: { slug: 'slug-8' } }));
});
