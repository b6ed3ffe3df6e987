/*
 * Renders the journal screen with a store, navigation and the local database, and drives it
 * through the labels that a user sees. A test usually sets `time`, stores entries, calls
 * `openJournal`, and then taps or dispatches. The editor is only a stub, so what it would show is
 * checked in the `tracking` state instead. Before each test, the database is emptied and the clock
 * is set to 12 May 2026, 10:00.
 */
import { localDatabase, MealItem, openLocalDatabase, TrackingData } from '@kelvo/database';
import { setClock } from '@kelvo/platform/clock';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';

import { accountRestoration, getTrackingDataPageSuccessActionCreator } from '../../Account';
import { foodItems } from '../../FoodDatabase';
import { LanguageProvider, setLanguageFacts } from '../../Language';
import { navigationRef, ScreenNames } from '../../Routes';
import { tracking, updateLastTimeTrackingDBChangedActionCreator, updateTrackingDataSliderActionCreator } from '../../Tracking';
import { overviews, updateSelectedDayActionCreator } from '../overviewsSlice';
import { TrackingOverviews } from './TrackingOverviews';

const Stack = createStackNavigator();
let time: Date;

beforeEach(async () => {
  time = new Date(2026, 4, 12, 10);
  // The function reads the variable on each call, so a later assignment to `time` moves the clock,
  // even while the journal is open.
  setClock(() => time.getTime());
  setLanguageFacts({ storedLanguage: () => 'en', onboardingDoneOnDate: () => undefined });
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
});
afterAll(() => setClock(null));

/**
 * Writes straight to the database, without telling the Redux store. `values` is spread last and
 * wins over the defaults. An entry that is passed back in keeps its `realmIdString`, which is how
 * tests change a stored entry or mark it as deleted.
 */
function store(trackingType: string, values: object = {}) {
  const entry = { ...new TrackingData(trackingType), timestampentry: time, ...values };
  localDatabase.write(() => localDatabase.create('TrackingData', entry, 'all'));
  return entry;
}

async function openJournal(isRestored = true) {
  const app = createStore(combineReducers({ tracking, overviews, foodItems, accountRestoration }));
  if (isRestored) {
    // Reports the download of the journal as finished, with no entries. Without it, an empty day
    // shows the loading message, and tests that expect the empty page would fail.
    app.dispatch(getTrackingDataPageSuccessActionCreator(null, []));
  }
  // The async form of `act` also waits for promises that settle during the first render, so tests
  // can query the screen at once.
  await act(async () => {
    render(
      <Provider store={app}>
        <LanguageProvider>
          <NavigationContainer ref={navigationRef}>
            <Stack.Navigator screenOptions={{ headerShown: false }}>
              <Stack.Screen name={ScreenNames.TrackingOverviews} component={TrackingOverviews} />
              <Stack.Screen name={ScreenNames.TrackingModal}>{() => 'the editor'}</Stack.Screen>
            </Stack.Navigator>
          </NavigationContainer>
        </LanguageProvider>
      </Provider>,
    );
  });
  return app;
}

/**
 * A string must match the whole accessible name, while a pattern may match a part of it.
 * `getByRole` throws if no button or more than one fits, so a tap also proves that the button is
 * there.
 */
const tap = (name: string | RegExp) => act(async () => void fireEvent.click(screen.getByRole('button', { name })));

test('the cards of a day show what was tracked', async () => {
  // The entries below refer to these objects by id only, so the names on the cards must come from
  // the database.
  localDatabase.write(() => {
    localDatabase.create('FoodItemSchema', { id: 1, name: 'Rice' });
    localDatabase.create('MedicationUnit', { id: 1, name: 'Tablet(s)' });
    localDatabase.create('Medication', { id: 1, name: 'Ibuprofen' });
  });
  const meal = {
    ...new MealItem(),
    name: 'Lunch',
    foodItemSchemas: [{ id: 1 }],
    customFoodItems: [{ realmIdString: 'a', name: 'Nut roast' }],
  };
  store('food', { mealItems: [meal] });
  // The value is in thousandths: 1500 is shown as 1.5 tablets. The card also contains the herbal
  // tea, the other entry of this type.
  store('medications2', { medication: { id: 1 }, medicationUnit: { id: 1 }, value: 1500 });
  store('medications2', { text: 'Herbal tea' });
  store('notes', { text: 'Slept badly' });
  store('skin', { tags: 'very dry|sunburnt' });
  store('weight', { value: 72.5 });
  await openJournal();
  // Each card is found by its time, and `closest` climbs from there to the button around the whole
  // card. The time is then cut off, with `\s` accepting a no-break space before AM too.
  const cards = screen.getAllByText(/^10:00/).map((start) => start.closest('[role=button]')?.textContent.replace(/^10:00\sAM/, ''));
  expect(cards).toEqual([
    'FoodLunchRiceNut roast',
    'MedicationsIbuprofen1.5 tablet(s)Herbal tea',
    'NotesSlept badly',
    'SkinThe condition of my skinvery drysunburnt',
    'Body WeightI weigh 72.5 kg',
  ]);
});

test('a tap on a card opens the editor; the list shows a change only after it is saved', async () => {
  const pain = store('pain', { value: 75 });
  const app = await openJournal();
  await tap(/I have severe tummy pain/);
  expect(screen.getByText('the editor')).toBeTruthy();
  // `toMatchObject` ignores extra properties but compares the length of arrays, so the editor gets
  // exactly these two: the stored entry, with `didTrack` true, and a blank one for bloating.
  expect(app.getState().tracking).toMatchObject({
    isEditionMode: true,
    selectedCategory: 'digestionCategory',
    unsavedTracking: [
      { realmIdString: pain.realmIdString, value: 75, didTrack: true },
      { trackingType: 'bloating', timestamptracking: time, didTrack: false },
    ],
  });
  // Changes only the unsaved copy in the store, so the list behind the editor must still say
  // severe.
  act(() => void app.dispatch(updateTrackingDataSliderActionCreator('pain', 2, 5)));
  expect(screen.getByText('I have severe tummy pain')).toBeTruthy();
  // Saving takes two steps here: the entry is written under its old id, then the action reports
  // that the database has changed.
  store('pain', { ...pain, value: 25 });
  act(() => void app.dispatch(updateLastTimeTrackingDBChangedActionCreator()));
  expect(screen.getByText('I have mild tummy pain')).toBeTruthy();
});

test('entries can be added to an empty day in the past', async () => {
  // Today has an entry, so the empty page below can only belong to the day before.
  store('pain');
  const app = await openJournal();
  await tap('Back: May 11, 2026');
  expect(screen.getByText("You didn't track anything")).toBeTruthy();
  await tap('ADD TRACKING TO THIS DAY');
  const { unsavedTracking, isEditionMode, isFromEmptyState, selectedCategory } = app.getState().tracking;
  expect({ isEditionMode, isFromEmptyState, selectedCategory }).toEqual({
    isEditionMode: false,
    isFromEmptyState: true,
    selectedCategory: 'foodCategory',
  });
  // The set shrinks to one element only if all blank entries have the same time: 04:00, when the
  // journal day of 11 May begins.
  expect(new Set(unsavedTracking.map(({ timestamptracking }) => timestamptracking?.getTime()))).toEqual(
    new Set([new Date(2026, 4, 11, 4).getTime()]),
  );
});

test.each([
  ['at noon', new Date(2026, 4, 12, 12)],
  ['before 04:00, when the current journal day began yesterday', new Date(2026, 4, 12, 2, 30)],
])('entries for today get the present time when they are added from the empty page %s', async (_, present) => {
  // Must precede `openJournal`, since the slice reads the clock for its first selected day. At
  // 02:30 on 12 May, that day began on 11 May at 04:00, yet new entries must be dated 02:30.
  time = present;
  const app = await openJournal();
  await tap('ADD TRACKING TO THIS DAY');
  const { unsavedTracking, isFromEmptyState } = app.getState().tracking;
  expect(isFromEmptyState).toBe(false); // the editor says "Just now"
  expect(new Set(unsavedTracking.map(({ timestamptracking }) => timestamptracking?.getTime()))).toEqual(new Set([present.getTime()]));
});

test('future days can be reached from the week, but no entries can be added there', async () => {
  await openJournal();
  // The step back is needed: `isNextButtonEnabled` is false for 12 May, which is today, but true
  // for 11 May. A week forward from there is 18 May, in the future.
  await tap('Back: May 11, 2026');
  fireEvent.click(screen.getByRole('tab', { name: 'Week' }));
  await tap(/^Forward: 05\/18\/2026/);
  fireEvent.click(screen.getByRole('tab', { name: 'Day' }));
  expect(screen.getByText('May 18, 2026')).toBeTruthy();
  // The button is still present, or `tap` would throw, but pressing it must not lead to the
  // editor.
  await tap('ADD TRACKING TO THIS DAY');
  expect(screen.queryByText('the editor')).toBeNull();
});

test('does not call a day empty while the journal is still being downloaded', async () => {
  const app = await openJournal(false);
  expect(screen.getByRole('heading', { name: 'Your journal is being loaded' })).toBeTruthy();
  // The page has to change while it is open, without being mounted again.
  act(() => void app.dispatch(getTrackingDataPageSuccessActionCreator(null, [])));
  expect(screen.getByText("You didn't track anything")).toBeTruthy();
});

test('before 04:00, shows the previous calendar day, and the date picker selects the day that was picked', async () => {
  time = new Date(2026, 4, 12, 2, 30);
  await openJournal();
  await tap('May 11, 2026');
  // 12 May has begun by the calendar but not yet as a journal day, so it can't be picked.
  expect(screen.getByLabelText('Tuesday, May 12, 2026').getAttribute('aria-disabled')).toBe('true');
  // Midnight on 5 May still belongs to the journal day of 4 May, so a picked date has to be
  // converted by its calendar day.
  fireEvent.click(screen.getByLabelText('Tuesday, May 5, 2026'));
  fireEvent.click(screen.getByText('OK'));
  expect(screen.getByText('May 5, 2026')).toBeTruthy();
});

test('after a night with the app open, the new day can be reached', async () => {
  await openJournal();
  // A function, so that each check looks up the button as it is at that moment.
  const next = () => screen.getByRole('button', { name: 'Forward: May 13, 2026' });
  expect(next().getAttribute('aria-disabled')).toBe('true');
  time = new Date(2026, 4, 13, 7);
  // A new `time` alone renders nothing; the page becoming visible again is what makes the screen
  // notice the new day.
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
  expect(next().getAttribute('aria-disabled')).toBeNull();
});

test('entries that were saved while the phone’s clock was ahead can be reached after it was corrected', async () => {
  // `timestamptracking` puts the entry on 13 May, although the clock says 12 May.
  const entry = store('notes', { text: 'A day too late', timestamptracking: new Date(2026, 4, 13, 9) });
  await openJournal();
  await tap('Forward: May 13, 2026');
  expect(screen.getByText('A day too late')).toBeTruthy();
  // The reach ends at the day of the last entry, not one day after it.
  expect(screen.getByRole('button', { name: 'Forward: May 14, 2026' }).getAttribute('aria-disabled')).toBe('true');
  // With its only entry marked as deleted, 13 May is out of reach again.
  store('notes', { ...entry, deleted: true });
  await tap('Back: May 12, 2026');
  expect(screen.getByRole('button', { name: 'Forward: May 13, 2026' }).getAttribute('aria-disabled')).toBe('true');
});

// The results agree with `sameDayHere`, which adds eleven hours. 12:00 becomes 23:00 on 12 May,
// and 22:00 on 11 May becomes 09:00 on 12 May. 18:00 becomes 05:00 on 13 May, which is later than
// today, so today is taken.
test.each([
  ['east', new Date(2026, 4, 12, 12), 'May 12, 2026'],
  ['west', new Date(2026, 4, 11, 22), 'May 12, 2026'],
  ['west, where the day has not begun yet', new Date(2026, 4, 12, 18), 'May 12, 2026'],
])('after a flight %s, the open journal shows the current day and accepts entries', async (_, startElsewhere, day) => {
  const app = await openJournal();
  // Stands in for the flight: the selected day is an instant at which a journal day began in
  // another time zone, while the zone of the test stays the same.
  act(() => void app.dispatch(updateSelectedDayActionCreator(startElsewhere)));
  expect(screen.getByText(day)).toBeTruthy();
  await tap('ADD TRACKING TO THIS DAY');
  expect(screen.getByText('the editor')).toBeTruthy();
});
