import { localDatabase } from '@kelvo/database';
import { AlertHost } from '@kelvo/platform/alerts';
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { combineReducers } from 'redux';

import { emptyDatabase } from '../../../../../database/src/testing/emptyDatabase';
import { api } from '../../../Api';
import { articlesEpics, articlesReducer } from '../../../Articles';
import { diet } from '../../../Diet';
import { startStore, type TestServer } from '../../../Effects/testing';
import { InGerman } from '../../../UI/testing/InGerman';
import { SymptomCheckerScreen } from '../screens';

const Stack = createStackNavigator();
const PROGRAM = 5;
const program = {
  id: PROGRAM,
  disease: 'HB',
  symptoms: [
    { id: 303, name: 'Blut im Erbrochenen' },
    { id: 307, name: 'Druck in der Brust' },
  ],
};

beforeEach(async () => {
  await emptyDatabase();
  localDatabase.write(() => localDatabase.create('Program', program));
});

const navigation = createNavigationContainerRef();
function open(server?: TestServer) {
  render(
    <Provider store={startStore(combineReducers({ articles: articlesReducer, diet }), articlesEpics, server)}>
      <InGerman>
        <NavigationContainer ref={navigation}>
          <Stack.Navigator>
            <Stack.Screen name="Home">{() => null}</Stack.Screen>
            <Stack.Screen name="SymptomChecker" component={SymptomCheckerScreen} initialParams={{ programId: PROGRAM }} />
          </Stack.Navigator>
        </NavigationContainer>
        <AlertHost />
      </InGerman>
    </Provider>,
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

test('he reads when to call an ambulance where he ticks his symptoms: the phone may end the app before the next page', () => {
  open();
  expect(screen.getByTestId('symptom_303')).toBeTruthy();
  expect(screen.getByText(emergency)).toBeTruthy();
});

test('he is told so without a connection, too', async () => {
  await report(() => Promise.reject(new Error('no network')));
  expect(readDialog()).toMatch(emergency);
  expect(screen.getByTestId('symptom_check_save')).toBeTruthy();
});

test('on a line that hangs he reads when to call an ambulance, without waiting for an answer', async () => {
  await report(() => new Promise(() => undefined));
  expect(screen.getByTestId('symptom_check_save').getAttribute('aria-disabled')).toBe('true');
  expect(screen.getByText(emergency)).toBeTruthy();
});

test('where the list has not come, he reads that too, and can try again until it is there', async () => {
  localDatabase.write(() => localDatabase.deleteAll());
  const pageOf = (results: object[]) => ({ data: { results, next: null } });
  const getProgramsPage = jest
    .fn()
    .mockRejectedValueOnce(new Error('no network'))
    .mockResolvedValue(pageOf([program]));
  open({ getProgramsPage, getModules: async () => pageOf([]) });
  for (let attempt = 0; attempt < 2; attempt++) {
    await screen.findByText(/konnte nicht geladen werden/);
    expect(screen.getByText(emergency)).toBeTruthy();
    fireEvent.click(screen.getByTestId('symptom_check_retry'));
    expect(screen.getByText(/wird geladen/)).toBeTruthy();
  }
  expect(await screen.findByText('Blut im Erbrochenen')).toBeTruthy();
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
