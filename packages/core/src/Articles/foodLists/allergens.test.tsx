import { openLocalDatabase } from '@kelvo/database';
import { legacy_createStore as createStore } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';

import { InGerman } from '../../UI/testing/InGerman';

const state = { accountInfo: { allergies: ['peanut', 'birch'], favouriteFoodItems: [] } };
const notToTry = /auch nicht zum Ausprobieren/;
const tryIt = /wenn du es wirklich nicht verträgst/;

test.each<[string, { allergens?: string[]; crossReactions?: string[] }, string[], RegExp | null]>([
  ['a food that the user is allergic to', { allergens: ['peanut'] }, ['Allergen'], notToTry],
  ['a food that may cause a cross-reaction', { crossReactions: ['birch'] }, ['Kreuzallergen'], tryIt],
  ['a food with both', { allergens: ['peanut'], crossReactions: ['birch'] }, ['Allergen', 'Kreuzallergen'], notToTry],
  ['a food with other allergens', { allergens: ['fish'], crossReactions: ['latex'] }, [], null],
])('a food list marks allergens and cross-reactions of the user, and gives advice: %s', async (_, reactions, marks, advice) => {
  await openLocalDatabase();
  const [{ FoodItem }, { ToleranceRow }] = await Promise.all([import('./components/FoodItem'), import('./components/ToleranceRow')]);
  const food = { id: 7, name: 'Flips', allergens: [], crossReactions: [], ...reactions } as never;
  render(
    <Provider store={createStore(() => state)}>
      <QueryClientProvider client={new QueryClient()}>
        <InGerman>
          <FoodItem food={food} foodListItemId="7_31" label="good" onPress={() => undefined} />
          <ToleranceRow food={food}>{null}</ToleranceRow>
        </InGerman>
      </QueryClientProvider>
    </Provider>,
  );
  const shown = (text: string) => screen.queryAllByText(text).length;
  expect(['Allergen', 'Kreuzallergen'].map(shown)).toEqual(['Allergen', 'Kreuzallergen'].map((text) => (marks.includes(text) ? 2 : 0)));
  fireEvent.click(screen.getByTestId('foodDetail_info'));
  expect([notToTry, tryIt].map((text) => screen.queryByText(text) !== null)).toEqual([advice === notToTry, advice === tryIt]);
});
