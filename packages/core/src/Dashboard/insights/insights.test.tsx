import { localDatabase, openLocalDatabase } from '@kelvo/database';
import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen, within } from '@testing-library/react';
import { type ReactNode } from 'react';
import { Provider } from 'react-redux';

import { getCustomFoodItemsSuccessActionCreator } from '../../Account';
import { foodItems } from '../../FoodDatabase';
import { InGerman } from '../../UI/testing/InGerman';
import {
  dashboard,
  fetchFoodInsightsAction,
  fetchFoodInsightsFailed,
  fetchFoodInsightsSuccess,
  fetchStoolInsightsFailed,
  fetchStoolInsightsSuccess,
  fetchStressInsightsAction,
  fetchStressInsightsFailed,
  fetchStressInsightsSuccess,
  updateFoodInsightsSettings,
} from '../dashboardSlice';
import { InsightTypesEnum } from '../dashboardTypes';
import { FoodInsightsList } from './FoodInsightsList';
import { StoolPerDayInsightView } from './StoolPerDayInsightView';
import { StoolRepartitionInsightView } from './StoolRepartitionInsightView';
import { StressInsightView } from './StressInsightView';

const nothing = () => undefined;

function show(card: ReactNode, ...actions: Parameters<ReturnType<typeof createStore>['dispatch']>[0][]) {
  const store = createStore(combineReducers({ dashboard, foodItems }));
  for (const action of actions) {
    store.dispatch(action);
  }
  render(<Provider store={store}>{card}</Provider>, { wrapper: InGerman });
  return store;
}
const bestFoods = <FoodInsightsList type={InsightTypesEnum.foodOnBestDays} onOpenSettings={nothing} testID="card" />;
const foods = (count: number) => Array.from({ length: count }, (_, index) => ({ id: `f${index + 1}`, isCustom: true, count: index + 1 }));
const has = (text: string | RegExp) => screen.queryByText(text) !== null;

describe('foods of the best days', () => {
  beforeAll(async () => {
    await openLocalDatabase();
    localDatabase.write(() => {
      for (const { id } of foods(7)) {
        localDatabase.create('CustomFoodItem', { realmIdString: id, name: `suppe ${id}` });
      }
    });
  });

  test('the card lists the five most frequent foods, and the page that it opens lists all of them', () => {
    show(bestFoods, fetchFoodInsightsSuccess({ daysToGo: 0, best: foods(7) }));
    const names = (area: HTMLElement) =>
      within(area)
        .getAllByText(/^Suppe/)
        .map(({ textContent }) => textContent);
    expect(names(screen.getByTestId('card'))).toEqual(['Suppe f7', 'Suppe f6', 'Suppe f5', 'Suppe f4', 'Suppe f3']);
    fireEvent.click(screen.getByTestId('open-detail-view-button'));
    const page = screen.getByLabelText('Essen an den besten 3 Tagen');
    expect(names(page)).toHaveLength(7);
    fireEvent.click(screen.getByTestId('close-detail-view-button'));
    expect(screen.queryByLabelText('Essen an den besten 3 Tagen')).toBeNull();
  });

  test('known foods stay visible during a refresh, even if it fails, but not after a change of settings', () => {
    const store = show(bestFoods, fetchFoodInsightsSuccess({ best: foods(1) }), fetchFoodInsightsAction());
    expect(has('Suppe f1')).toBe(true);
    act(() => void store.dispatch(fetchFoodInsightsFailed(new Error('500'))));
    expect([has('Suppe f1'), has('Download Fehler')]).toEqual([true, false]);
    act(() => void store.dispatch(updateFoodInsightsSettings({ isAllTimeActive: false })));
    act(() => void store.dispatch(fetchFoodInsightsFailed(new Error('500'))));
    expect([has('Suppe f1'), has('Download Fehler')]).toEqual([false, true]);
    fireEvent.click(screen.getByText('Wiederholen'));
    expect(store.getState().dashboard.isFetchingFoodInsights).toBe(true);
  });

  test('a new device does not report missing data while the foods are still being downloaded', () => {
    const store = show(bestFoods, fetchFoodInsightsSuccess({ best: [{ id: 'late', isCustom: true, count: 1 }] }));
    expect(has('Deine Tage unterscheiden sich kaum')).toBe(false);
    localDatabase.write(() => localDatabase.create('CustomFoodItem', { realmIdString: 'late', name: 'Omas Brühe' }));
    act(() => void store.dispatch(getCustomFoodItemsSuccessActionCreator([])));
    expect(has('Omas Brühe')).toBe(true);
  });

  test.each([
    [{ daysToGo: 1 }, 'NOCH1TAGE', false],
    [{ daysToGo: 0 }, 'Deine Tage unterscheiden sich kaum', true],
  ])('for the answer %j the card shows "%s"', (answer, text, hasSettings) => {
    show(bestFoods, fetchFoodInsightsSuccess(answer));
    expect(screen.getByTestId('card').textContent).toContain(text);
    expect(screen.queryByTestId('open-settings-view-button') !== null).toBe(hasSettings);
    expect(screen.queryByTestId('open-detail-view-button')).toBeNull();
  });
});

describe('stool', () => {
  const types = [0, 14, 50, 100].map((type) => ({ type, percentage: 25 }));
  const shares = () => screen.queryAllByText(/%$/).map(({ textContent }) => textContent);

  test.each([
    [[], ['%'], 'Trage deinen Stuhl ein, um deine Daten zu sehen', false],
    [types.slice(0, 2), ['25%', '25%'], 'Einzelne, feste Kügelchen', false],
    [types, ['25%', '25%', '%'], 'Einzelne, feste Kügelchen', true],
  ])('for the stool types %j the card shows the shares %j', (list, shown, name, hasMore) => {
    show(<StoolRepartitionInsightView />, fetchStoolInsightsSuccess({ types: list }));
    expect(shares()).toEqual(shown);
    expect(has(name)).toBe(true);
    expect(screen.queryByTestId('open-detail-view-button') !== null).toBe(hasMore);
  });

  test.each([
    [2, ['1', '2']],
    [0, ['-', '-']],
  ])('with a maximum of %i bowel movements per day, the circles show %j', (most, shown) => {
    const frequency = [
      { name: 'MINIMUM', score: Math.min(1, most), radius: 60 },
      { name: 'MAXIMUM', score: most, radius: 120 },
    ];
    show(<StoolPerDayInsightView />, fetchStoolInsightsSuccess({ frequency }));
    expect(screen.getAllByText(/^[-\d]$/).map(({ textContent }) => textContent)).toEqual(shown);
  });

  test('shows dashes and the names of the three values to a new user', () => {
    show(<StoolPerDayInsightView />, fetchStoolInsightsSuccess({}));
    expect(screen.getAllByText('-')).toHaveLength(3);
    expect(has('DURCHSCHNITT')).toBe(true);
  });
});

test('shows loading signs, not empty states, until the server has answered', () => {
  const cards = [<StoolRepartitionInsightView key={1} />, <StoolPerDayInsightView key={2} />, <StressInsightView key={3} />];
  show(cards, fetchStoolInsightsFailed(new Error('500')), fetchStressInsightsFailed(new Error('500')));
  expect(screen.getAllByRole('progressbar')).toHaveLength(3);
  expect([has(/Trage deinen Stuhl ein/), has('-'), has('Wenig Stress')]).toEqual([false, false, false]);
});

describe('stress and symptoms', () => {
  test('omits levels of stress that no day had; a score of 100 counts as the worst level', () => {
    const stress = [
      { type: 'low', score: 20 },
      { type: 'medium', score: null },
      { type: 'high', score: 100 },
    ] as const;
    const store = show(<StressInsightView />, fetchStressInsightsSuccess(stress));
    const chart = 'Wenig Stress: leichte Beschwerden, Viel Stress: sehr starke Beschwerden';
    expect(screen.getByRole('img', { name: chart })).toBeTruthy();
    act(() => void store.dispatch(fetchStressInsightsAction()));
    expect(screen.getByRole('img', { name: chart })).toBeTruthy();
  });

  test('shows how many days are missing', () => {
    show(<StressInsightView />, fetchStressInsightsSuccess({ daysToGo: 2 }));
    expect(screen.getByTestId('stress-insight').textContent).toContain('NOCH2TAGE');
  });
});
