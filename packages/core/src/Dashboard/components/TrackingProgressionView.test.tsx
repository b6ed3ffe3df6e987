/*
 * Renders the tracking card with entries from the local database and a clock that the test sets,
 * then moves the clock while the app is hidden. The store's state never changes, so the new text
 * has to come from the return to the app.
 */
import { localDatabase, openLocalDatabase, TrackingData } from '@kelvo/database';
import { setClock } from '@kelvo/platform/clock';
import { NavigationContainer } from '@react-navigation/native';
import { legacy_createStore as createStore } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';

import { InGerman } from '../../UI/testing/InGerman';
import { stackOf } from '../../UI/testing/stackOf';
import { turnTo } from '../../UI/testing/turnTo';
import { TrackingProgressionView } from './TrackingProgressionView';

/**
 * Months count from zero, so these are days in March.
 */
const noonOf = (day: number) => new Date(2026, 2, day, 12);
const Profile = stackOf({ Profile: TrackingProgressionView });

// Ends the override of the clock, which would otherwise outlast the test.
afterEach(() => setClock(null));

test('no longer shows a streak that has ended while the app was in the background', async () => {
  await openLocalDatabase();
  localDatabase.write(() => {
    for (const day of [7, 8, 9]) {
      for (let entry = 0; entry < 14; entry += 1) {
        localDatabase.create('TrackingData', Object.assign(new TrackingData('water'), { timestamptracking: noonOf(day), value: 25 }));
      }
    }
  });
  // Must precede `render`, because the card works out the streak while it renders. The three full
  // days end on the 9th, so on the 10th the streak is 3 and today is still open.
  setClock(() => noonOf(10).getTime());
  render(
    <InGerman>
      <Provider store={createStore(() => ({ tracking: {} }))}>
        <NavigationContainer>
          <Profile />
        </NavigationContainer>
      </Provider>
    </InGerman>,
  );
  const streak = () => screen.getByTestId('tracking_streak').textContent;
  expect(streak()).toMatch('3-Tages-Serie\nVervollständige heute');
  await turnTo('hidden');
  // On the 12th, the day before has no entries, so the streak is 0.
  setClock(() => noonOf(12).getTime());
  await turnTo('visible');
  expect(streak()).toMatch('Fang an einzutragen');
});
