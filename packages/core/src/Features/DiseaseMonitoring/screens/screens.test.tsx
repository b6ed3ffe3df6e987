import { setClock } from '@kelvo/platform/clock';
import { hideApp } from '@kelvo/platform/restart';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { createStore } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { type InternalAxiosRequestConfig } from 'axios';
import { Provider } from 'react-redux';

import { api } from '../../../Api';
import { setReminders } from '../../../Notifications';
import { InGerman } from '../../../UI/testing/InGerman';
import { turnTo } from '../../../UI/testing/turnTo';
import { ToastProvider } from '../../../UI/toasts';
import { unreadResult } from '../model/unreadResult';
import { DiseaseMonitoringIntroScreen, DiseaseMonitoringQuestionnaireScreen, DiseaseMonitoringResultsScreen } from '.';

const Stack = createStackNavigator();
const sign = { slug: 'signs', type: 'boolean', question: 'Hast du Fieber?' };

/** Opens the check. The server responds to the answers only when the returned function is called. */
async function startCheck() {
  let reply: (answer: object | Error) => void = () => undefined;
  const answered = new Promise<object | Error>((resolve) => {
    reply = resolve;
  });
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    const answer = config.url?.includes('questions') ? { questions: [sign] } : await answered;
    if (answer instanceof Error) {
      throw answer;
    }
    return { data: answer, status: 200, statusText: '', headers: {}, config };
  };
  render(
    <InGerman>
      <Provider store={createStore(() => ({ accountInfo: {} }))}>
        <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { gcTime: 0 }, mutations: { gcTime: 0 } } })}>
          <ToastProvider>
            <NavigationContainer>
              <Stack.Navigator screenOptions={{ animation: 'none', headerShown: false }}>
                <Stack.Screen name="DiseaseMonitoringIntro" component={DiseaseMonitoringIntroScreen} />
                <Stack.Screen name="DiseaseMonitoringQuestionnaire" component={DiseaseMonitoringQuestionnaireScreen} />
                <Stack.Screen name="DiseaseMonitoringResults" component={DiseaseMonitoringResultsScreen} />
              </Stack.Navigator>
            </NavigationContainer>
          </ToastProvider>
        </QueryClientProvider>
      </Provider>
    </InGerman>,
  );
  fireEvent.click(screen.getByTestId('startButton'));
  await screen.findByTestId('checkbox_yes');
  return (answer: object | Error) => act(async () => reply(answer));
}

/** Opens the check and submits an answer. */
async function openCheck() {
  const reply = await startCheck();
  fireEvent.click(screen.getByTestId('checkbox_yes'));
  fireEvent.click(screen.getByTestId('continueButton'));
  await screen.findByRole('status');
  return reply;
}

// A completed check renews the reminders in the background. That must not continue after the tests have ended.
afterAll(setReminders);

const whomToCall = () => screen.queryAllByText(/ruf die 112/).length;

test('keeps the check open while the answers are being sent, because the server may have counted them', async () => {
  const reply = await openCheck();
  expect(screen.queryByTestId('disease_monitoring_back')).toBeNull();
  fireEvent.keyUp(window, { key: 'Escape' });
  await reply({ modal: 'DM1' });
  expect(await screen.findByText(/Erhöhte Krankheitsaktivität/)).toBeTruthy();
});

test.each([
  ['continues when the user returns after 11 hours', [11], true],
  ['starts again when the user returns after 13 hours', [13], false],
  ['starts again after 13 hours even if the user has looked at the app in between', [7, 13], false],
])('the check %s', async (_, returns, isQuestionThere) => {
  await startCheck();
  for (const hours of returns) {
    await turnTo('hidden');
    setClock(() => Date.now() + hours * 3600_000);
    await turnTo('visible');
  }
  setClock(null);
  expect(screen.queryByTestId('checkbox_yes') !== null).toBe(isQuestionThere);
});

test('shows whom to call and allows leaving when sending the answers fails', async () => {
  const reply = await openCheck();
  await reply(new Error('no network'));
  const waysOut = await screen.findAllByTestId('disease_monitoring_back');
  expect([whomToCall(), waysOut.length]).toEqual([1, 1]);
});

test('marks a result as read only when it is visible: not in the background, and not after the session has ended', async () => {
  const reply = await openCheck();
  await turnTo('hidden');
  await reply({ modal: 'DM1' });
  await screen.findByText(/ruf die 112/);
  expect(await unreadResult.isThere()).toBe(true);
  hideApp();
  await turnTo('visible');
  expect(await unreadResult.isThere()).toBe(true);
  document.documentElement.className = '';
  await turnTo('visible');
  expect(await unreadResult.isThere()).toBe(false);
});

test.each([
  ['DM1', 1],
  ['DM2', 1],
  ['DM3', 0],
  ['DM4', 0],
  ['DM5', 1],
  ['DM6', 1],
  ['DM7', 0],
])('shows which symptoms need immediate help only when the user may be in a flare-up: %s', async (modal, times) => {
  const reply = await openCheck();
  await reply({ modal });
  const headings = await screen.findAllByText('Ergebnis');
  expect([headings.length, whomToCall()]).toEqual([1, times]);
});
