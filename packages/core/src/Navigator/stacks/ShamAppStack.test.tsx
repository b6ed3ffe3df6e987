import { getAnalyticsLogs } from '@kelvo/analytics';
import { setConfig } from '@kelvo/app-config';
import { setClock } from '@kelvo/platform/clock';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { NavigationContainer } from '@react-navigation/native';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { TwoFactorAuthContext, type UserMetaData } from '../../Account';
import { api } from '../../Api';
import { getCurrentRoute, navigationRef } from '../../Routes';
import { ToastProvider } from '../../UI/toasts';
import { InGerman } from '../../UI/testing/InGerman';
import { ShamAppStack } from './ShamAppStack';

const nothing = () => undefined;
const konrad: UserMetaData = { nickname: 'Konrad', diseases: ['IBS'], groups: ['ibs_control_group'] };
const questionnaire = (id: number, progress: number | string, active = true) => ({
  id,
  title: `Frage ${id}`,
  questionnaire_slug: `slug-${id}`,
  progress,
  active,
});
const questionnaires = [questionnaire(7, '1'), questionnaire(8, 0), questionnaire(9, 0, false)];

// Its screens are fetched when they are shown. On a busy machine that takes longer than a test waits for a text.
beforeAll(() => import('../../Features/ShamApp/screens'), 30_000);

/** The control group's app at this hour, once it has its questionnaires. */
async function openAt(hour: number) {
  setClock(() => new Date(2026, 2, 10, hour).getTime());
  setConfig('programs', { IBS: { id: 5 } });
  const send = jest.fn(async (config: object) => ({ status: 200, data: questionnaires, config }) as never);
  api.defaults.adapter = send;
  const account = { userMetaData: konrad, updateUserMetaData: nothing, deleteSubtype: nothing, resetUserMetaData: nothing };
  render(
    <InGerman>
      <ToastProvider>
        <Provider store={createStore(() => ({}))}>
          <QueryClientProvider client={new QueryClient()}>
            <TwoFactorAuthContext.Provider value={account}>
              <NavigationContainer ref={navigationRef}>
                <ShamAppStack />
              </NavigationContainer>
            </TwoFactorAuthContext.Provider>
          </QueryClientProvider>
        </Provider>
      </ToastProvider>
    </InGerman>,
  );
  await screen.findByText('Konrad!');
  return send;
}

test.each([
  [4, 'Hallo,'],
  [5, 'Guten Morgen,'],
  [12, 'Guten Tag,'],
  [18, 'Guten Abend,'],
  [23, 'Hallo,'],
])('at %i o’clock it says "%s"', async (hour, greeting) => {
  await openAt(hour);
  expect(screen.getByText(greeting)).toBeTruthy();
});

test('an open questionnaire opens, one that is not released yet does not', async () => {
  const send = await openAt(9);
  expect(send.mock.calls).toMatchObject([[{ url: 'v3/programmes/5/questionnaires-article/' }]]);
  expect(screen.getAllByText(/Woche/).map(({ textContent }) => textContent)).toEqual([0, 4, 8].map((week) => `Fragebogen | Woche ${week}`));
  expect(screen.getByTestId('article-card-7-completed')).toBeTruthy();

  fireEvent.click(screen.getByTestId('article-card-9'));
  fireEvent.click(screen.getByTestId('article-card-8'));
  await waitFor(() => expect(getCurrentRoute()).toMatchObject({ name: 'Questionnaire', params: { slug: 'slug-8' } }));
  await waitFor(() => expect(getAnalyticsLogs()).toContain('"article_id": 8'));
  expect(getAnalyticsLogs()).not.toContain('"article_id": 9');

  act(() => navigationRef.goBack());
  await waitFor(() => expect(send).toHaveBeenCalledTimes(2));
});

test('the link of a notification that was tapped before the sign-in is followed, once', async () => {
  await plainStore.set('@pending_deep_link', 'kelvo://questionnaire/slug-7');
  await openAt(9);
  await waitFor(() => expect(getCurrentRoute()).toMatchObject({ name: 'Questionnaire', params: { slug: 'slug-7' } }));
  expect(await plainStore.get('@pending_deep_link')).toBeNull();
});
