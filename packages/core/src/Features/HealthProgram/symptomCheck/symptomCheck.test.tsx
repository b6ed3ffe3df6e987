import { localDatabase } from '@kelvo/database';
import { AlertHost } from '@kelvo/platform/alerts';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';

import { emptyDatabase } from '../../../../../database/src/testing/emptyDatabase';
import { api } from '../../../Api';
import { InGerman } from '../../../UI/testing/InGerman';
import { SymptomCheckerScreen } from '../screens';

const Stack = createStackNavigator();
const PROGRAM = 5;

beforeEach(async () => {
  await emptyDatabase();
  localDatabase.write(() => {
    const symptoms = [
      { id: 303, name: 'Blut im Erbrochenen' },
      { id: 307, name: 'Druck in der Brust' },
    ];
    localDatabase.create('Program', { id: PROGRAM, symptoms });
  });
});

/** Ticks blood in the vomit, and sends it off. */
async function report(answer: () => Promise<object>) {
  const sent: unknown[] = [];
  api.defaults.adapter = async (config) => {
    sent.push(JSON.parse(String(config.data)));
    return { status: 200, data: await answer(), config } as never;
  };
  render(
    <InGerman>
      <NavigationContainer>
        <Stack.Navigator>
          <Stack.Screen name="SymptomChecker" component={SymptomCheckerScreen} initialParams={{ programId: PROGRAM }} />
        </Stack.Navigator>
      </NavigationContainer>
      <AlertHost />
    </InGerman>,
  );
  fireEvent.click(screen.getByTestId('symptom_303'));
  fireEvent.click(screen.getByTestId('symptom_check_continue'));
  await act(async () => fireEvent.click(screen.getByTestId('symptom_check_save')));
  return sent;
}
const emergency = /ruf sofort die 112/;

test('whoever reports a symptom is told to see a doctor, and when not to wait for one', async () => {
  const symptoms = [{ id: 303, started: null }];
  expect(await report(async () => ({ symptoms }))).toEqual([{ symptoms }]);
  expect(screen.getByText(emergency).textContent).toMatch(/so schnell wie möglich ärztlich abklären/);
});

test('he is told so without a connection, too', async () => {
  await report(() => Promise.reject(new Error('no network')));
  expect(screen.getByRole('alertdialog').textContent).toMatch(emergency);
  expect(screen.getByTestId('symptom_check_save')).toBeTruthy();
});
