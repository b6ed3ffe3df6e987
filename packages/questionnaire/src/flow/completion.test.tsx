import { type Client, type QuestionnaireSubmission } from '@kelvo/core/Api';
import { InGerman } from '@kelvo/core/UI/testing';
import { ToastProvider } from '@kelvo/core/UI/toasts';
import { AlertHost } from '@kelvo/platform/alerts';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { createStore } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react';
import { AxiosError, type AxiosResponse } from 'axios';
import { Provider } from 'react-redux';

import { APIContext } from '../APIContext';
import { QuestionnaireScreen } from '../screens/QuestionnaireScreen';
import { anAnswer, aQuestionnaire } from '../testing/questionnaire';

const Stack = createStackNavigator();
const questionnaire = aQuestionnaire({
  nights: { type: 'char', block: 1, required: true },
  meals: { type: 'char', block: 1, required: true },
});
const all = [anAnswer('nights', '2'), anAnswer('meals', '3')];

/** Completes the questionnaire while the server lacks the answer `lost` and refuses the request with `status`. */
async function sendOff(status: number, lost: string) {
  const server: QuestionnaireSubmission = { id: 1, slug: 'IBS-main', answers: all, completed: null, history: [] };
  const client = {
    get: async (url: string) => ({
      data: url.includes('submissions')
        ? [{ ...server }]
        : url.includes('blocks')
          ? { results: [{ id: 1, name: '', section_name: 'Alltag', explanation: '', order: 0, time_estimate: 1 }] }
          : questionnaire,
    }),
    patch: () => Promise.reject(new AxiosError('', '', undefined, undefined, { status } as AxiosResponse)),
  } as unknown as Client;
  render(
    <InGerman>
      <Provider store={createStore(() => ({}))}>
        <APIContext value={client}>
          <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { gcTime: 0 }, mutations: { gcTime: 0 } } })}>
            <ToastProvider>
              <NavigationContainer>
                <Stack.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
                  <Stack.Screen name="Questionnaire" component={QuestionnaireScreen} initialParams={{ slug: 'IBS-main' }} />
                </Stack.Navigator>
              </NavigationContainer>
            </ToastProvider>
          </QueryClientProvider>
        </APIContext>
      </Provider>
      <AlertHost />
    </InGerman>,
  );
  fireEvent.click(await screen.findByTestId('questionnaire-sections-overview-action-button'));
  fireEvent.click(await screen.findByTestId('section-outro-next-button'));
  server.answers = all.filter(({ question }) => question !== lost);
  fireEvent.click(await screen.findByText('Abschicken'));
}

test.each(['nights', 'meals'])('asks a question again at once when the server lacks its answer (%s)', async (lost) => {
  await sendOff(400, lost);
  expect(await screen.findByText('Eine Antwort fehlt noch')).toBeTruthy();
  expect(await screen.findByText(lost)).toBeTruthy();
  expect(screen.getByTestId('submit-answer')).toBeTruthy();
  expect(screen.queryByText(/Etwas ist schiefgelaufen/)).toBeNull();
});

test('lets the user retry the completion when the server was unavailable', async () => {
  await sendOff(503, '');
  expect(await screen.findByText('Etwas ist schiefgelaufen.')).toBeTruthy();
  fireEvent.click(await screen.findByTestId('questionnaire-sections-overview-action-button'));
  expect(await screen.findByTestId('section-outro-next-button')).toBeTruthy();
});
