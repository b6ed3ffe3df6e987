import { localDatabase } from '@kelvo/database';
import { AlertHost } from '@kelvo/platform/alerts';
import { createNavigationContainerRef, NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { combineReducers } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';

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

/** Ticks blood in the vomit and submits the report. Returns the request bodies. */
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
/** Returns the text of the open dialog and closes it. Returns an empty string if there is no dialog. */
function readDialog(): string {
  const text = screen.queryByRole('alertdialog')?.textContent ?? '';
  screen.queryAllByRole('button', { name: 'OK' }).forEach((button) => fireEvent.click(button));
  return text;
}

test('advises seeing a doctor after a report, and says when to call an ambulance', async () => {
  const symptoms = [{ id: 303, started: null }];
  expect(await report(async () => ({ symptoms }))).toEqual([{ symptoms }]);
  expect(screen.getByText(emergency).textContent).toMatch(/so schnell wie möglich ärztlich abklären/);
});

test('says when to call an ambulance on the page with the symptoms, because the phone may end the app before the next page', () => {
  open();
  expect(screen.getByTestId('symptom_303')).toBeTruthy();
  expect(screen.getByText(emergency)).toBeTruthy();
});

test('says when to call an ambulance when the report fails offline', async () => {
  await report(() => Promise.reject(new Error('no network')));
  expect(readDialog()).toMatch(emergency);
  expect(screen.getByTestId('symptom_check_save')).toBeTruthy();
});

test('says when to call an ambulance while the request is still pending', async () => {
  await report(() => new Promise(() => undefined));
  expect(screen.getByTestId('symptom_check_save').getAttribute('aria-disabled')).toBe('true');
  expect(screen.getByText(emergency)).toBeTruthy();
});

test('says when to call an ambulance when the list of symptoms is missing, and loads the list on retry', async () => {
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
  ['on the page with the symptoms', ['symptom_303'], emergency],
  ['on the page with the dates', ['symptom_303', 'symptom_check_continue'], emergency],
  ['not after unticking the symptom', ['symptom_303', 'symptom_303'], /^$/],
])('gives the emergency advice when the user goes back with a ticked symptom: %s', (_, taps, told) => {
  open();
  taps.forEach((id) => fireEvent.click(screen.getByTestId(id)));
  act(() => navigation.goBack());
  expect(readDialog()).toMatch(told);
});
