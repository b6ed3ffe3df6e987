import { localDatabase } from '@kelvo/database';
import { AlertHost } from '@kelvo/platform/alerts';
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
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

const navigation = createNavigationContainerRef();
function open() {
  render(
    <InGerman>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="Home">{() => null}</Stack.Screen>
          <Stack.Screen name="SymptomChecker" component={SymptomCheckerScreen} initialParams={{ programId: PROGRAM }} />
        </Stack.Navigator>
      </NavigationContainer>
      <AlertHost />
    </InGerman>,
  );
  act(() => navigation.dispatch(StackActions.push('SymptomChecker')));
}

/** Ticks blood in the vomit, and sends it off. */
async function report(answer: () => Promise<object>) {
  const sent: unknown[] = [];
  api.defaults.adapter = async (config) => {
    sent.push(JSON.parse(String(config.data)));
    return { status: 200, data: await answer(), config } as never;
  };
  open();
  fireEvent.click(screen.getByTestId('symptom_303'));
  fireEvent.click(screen.getByTestId('symptom_check_continue'));
  await act(async () => fireEvent.click(screen.getByTestId('symptom_check_save')));
  return sent;
}
const emergency = /ruf sofort die 112/;
/** What the dialog says, if there is one. It is closed afterwards. */
function readDialog(): string {
  const text = screen.queryByRole('alertdialog')?.textContent ?? '';
  screen.queryAllByRole('button', { name: 'OK' }).forEach((button) => fireEvent.click(button));
  return text;
}

test('whoever reports a symptom is told to see a doctor, and when not to wait for one', async () => {
  const symptoms = [{ id: 303, started: null }];
  expect(await report(async () => ({ symptoms }))).toEqual([{ symptoms }]);
  expect(screen.getByText(emergency).textContent).toMatch(/so schnell wie möglich ärztlich abklären/);
});

test('he is told so without a connection, too', async () => {
  await report(() => Promise.reject(new Error('no network')));
  expect(readDialog()).toMatch(emergency);
  expect(screen.getByTestId('symptom_check_save')).toBeTruthy();
});

test.each([
  ['who ticks a symptom and goes back is told so, too', ['symptom_303'], emergency],
  ['so is who goes back from its day', ['symptom_303', 'symptom_check_continue'], emergency],
  ['who has none after all leaves in peace', ['symptom_303', 'symptom_303'], /^$/],
])('%s', (_, taps, told) => {
  open();
  taps.forEach((id) => fireEvent.click(screen.getByTestId(id)));
  act(() => navigation.goBack());
  expect(readDialog()).toMatch(told);
});
