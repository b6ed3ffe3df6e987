import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, within } from '@testing-library/react';
import { Provider } from 'react-redux';
import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';

import { api } from '../../../Api';
import { articlesReducer } from '../../../Articles';
import { InGerman } from '../../../UI/testing/InGerman';
import { QuestionnaireGoalsScreen } from '../screens';

const Stack = createStackNavigator();
const chosen = 'Das sind die Gesundheitsziele, die du im Fragebogen ausgewählt hast.';
const none = 'Du hast im Fragebogen noch keine Ziele ausgewählt';

test.each([
  [
    'has chosen goals',
    [{ slug: 'IBS-main', answers: [{ question: 'motivation', value: [{ label: 'Besser schlafen' }] }] }],
    chosen,
    /Besser/,
  ],
  ['has not answered the questionnaire', [], none, none],
])('heading and dialog of the questionnaire goals match the answers of a user who %s', async (_, submissions, title, goals) => {
  api.defaults.adapter = async (config) => ({ status: 200, data: submissions, config }) as never;
  render(
    <Provider store={createStore(combineReducers({ articles: articlesReducer }))}>
      <QueryClientProvider client={new QueryClient()}>
        <InGerman>
          <NavigationContainer>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name="QuestionnaireGoals" component={QuestionnaireGoalsScreen} />
            </Stack.Navigator>
          </NavigationContainer>
        </InGerman>
      </QueryClientProvider>
    </Provider>,
  );
  fireEvent.click(screen.getByTestId('questionnaire-goals-card'));
  const dialog = within(await screen.findByTestId('questionnaire-goals'));
  expect(await dialog.findByText(goals)).toBeTruthy();
  expect(dialog.queryAllByText('Diese Ziele hast du im Gesundheits-Fragebogen ausgewählt.')).toHaveLength(title === chosen ? 1 : 0);
  expect(screen.getByRole('heading', { name: title, hidden: true })).toBeTruthy();
});
