/*
 * Renders charts in jsdom with a real store and checks the result: labels, positions, dashes and
 * shades. Most tests go through `draw`, which returns attributes as numbers, and then query the
 * document for what isn't a number. The language and the window width are set up once for all
 * tests, before the first chart is rendered.
 */
import { MedicationUnit, TrackingData } from '@kelvo/database';
import { combineReducers, legacy_createStore as createStore } from '@reduxjs/toolkit';
import { render, screen } from '@testing-library/react';
import { createRef, type ReactNode } from 'react';
import { Provider } from 'react-redux';

import { LanguageProvider, setLanguageFacts } from '../../../Language';
import { InGerman } from '../../../UI/testing';
import { overviews, updateSelectedDayActionCreator } from '../../overviewsSlice';
import { CombinedLineBarChart } from './CombinedLineBarChart';
import { DetailView } from './DetailView';
import { DoubleLineChart } from './DoubleLineChart';
import { SimpleLineMonthlyChart } from './SimpleLineMonthlyChart';
import { WeeklyWeightChart } from './weightCharts';

beforeAll(() => {
  setLanguageFacts({ storedLanguage: () => 'en', onboardingDoneOnDate: () => undefined });
  // jsdom has no layout, so it doesn't know any widths.
  Object.defineProperty(document.documentElement, 'clientWidth', { value: 390 });
  // Defining the property fires no event by itself. This one lets listeners take over the new
  // width.
  window.dispatchEvent(new Event('resize'));
});

/** Renders a chart. Returns the named attributes, as numbers, of all its SVG elements of one kind. */
async function draw(chart: ReactNode, element: string, ...names: string[]): Promise<number[][]> {
  // Each call has its own store, so no test depends on the state left by another.
  const store = createStore(combineReducers({ overviews }));
  // Months count from 0, so this is 10 February 2026. The month decides where the weekends fall.
  store.dispatch(updateSelectedDayActionCreator(new Date(2026, 1, 10, 4)));
  const { container } = render(
    <Provider store={store}>
      <LanguageProvider>{chart}</LanguageProvider>
    </Provider>,
  );
  // Fails unless exactly one image appears, so `draw` suits only charts that have one with a
  // description.
  await screen.findByRole('img');
  // A missing attribute counts as 0, since `Number(null)` is 0. A dash pattern such as "5 2" would
  // become NaN, so the test for it reads the attribute directly.
  return [...container.querySelectorAll(element)].map((found) => names.map((name) => Number(found.getAttribute(name))));
}

/**
 * Several values give several points on the same day: `day(3, 0, 50, 100)` stands for three
 * entries on day 3.
 */
const day = (date: number, ...values: number[]) => values.map((value) => ({ date, value }));
const size = { drawingAreaHeight: 140 }; // 100 for the chart, 40 for its header

// Each row has the weights and the labels expected for them, from the lowest up. No weights still
// give a scale, and a single weight gets a span around it: 72 lies in the middle of 71 to 73.
test.each([
  [[], ['30,0', '40,0', '50,0', '60,0', '70,0', '80,0', '90,0', '100,0']],
  [[72.4], ['72,0', '72,2', '72,4', '72,6', '72,8', '73,0']],
  [
    [70.2, 74.9],
    ['70,0', '71,0', '72,0', '73,0', '74,0', '75,0'],
  ],
  [[72], ['71,0', '71,5', '72,0', '72,5', '73,0']],
])('for the weights %j, the scale has round steps', async (weights, labels) => {
  const lineData = weights.map((value, date) => ({ date, value }));
  await draw(<WeeklyWeightChart {...size} trackingType="weight" lineData={lineData} />, 'text');
  expect([...document.querySelectorAll('text')].map(({ textContent }) => textContent)).toEqual(labels);
});

test('a day’s entries stand side by side around its middle, and even the lowest can be seen', async () => {
  const chart = <CombinedLineBarChart {...size} trackingType="stress" lineData={day(3, 50)} barData={[day(3, 0, 50, 100)]} />;
  const bars = await draw(chart, 'line', 'x1', 'y1', 'y2');
  const middle = Number(document.querySelector('circle')?.getAttribute('cx'));
  // For three entries, the distance is the smaller of 0.1 and 0.9 / 3 = 0.3, so they stand at 2.9,
  // 3 and 3.1. The second is thus level with the ring of the day.
  const [left = 0, centre, right = 0] = bars.map(([x = 0]) => x);
  expect(centre).toBeCloseTo(middle);
  expect(middle - left).toBeCloseTo(right - middle);
  // In SVG, y grows downwards, so `y1 - y2` is the height of a bar. Bars start at the lower end of
  // the grid band, below the line for 0, which gives even the value 0 a height of 10.
  expect(bars.map(([, from = 0, to = 0]) => Math.round(from - to))).toEqual([10, 49, 89]);
  expect(screen.getByRole('img', { name: 'Stress, from 0 (NO STRESS) to 100 (HIGH). Thursday 50' })).toBeTruthy();
});

test('two lines with the same values are both visible: in a week, one has dashed rings', async () => {
  const sound = { dataDiarrhea: day(1, 0), dataConstipation: day(1, 0), ...size };
  const [solid, dashed] = await draw(<DoubleLineChart {...sound} overviewType="weekly" />, 'circle', 'cx', 'cy');
  // The rings cover each other exactly, so only their strokes can tell them apart.
  expect(dashed).toEqual(solid);
  expect([...document.querySelectorAll('circle')].map((ring) => ring.getAttribute('stroke-dasharray'))).toEqual([null, '5 2']);
});

test('a month has no rings, and its weekends are shaded, those of the next month’s first days included', async () => {
  const chart = <SimpleLineMonthlyChart {...size} trackingType="sleep" lineData={day(1, 50)} />;
  const shades = await draw(chart, 'rect', 'x', 'width');
  // Dividing by the width turns pixels into the index of a cell. February 2026 begins on a Sunday,
  // so cell 0 is shaded, then 6 and 7, and so on. Cell 28 is Sunday, 1 March.
  expect(shades.map(([x = 0, width = 1]) => Math.round(x / width))).toEqual([0, 6, 7, 13, 14, 20, 21, 27, 28]);
  expect(document.querySelectorAll('circle')).toHaveLength(0);
});

test('shows a dose with the decimal separator of the language: Germans would read "1.125" as 1125', () => {
  const medicationUnit = Object.assign(new MedicationUnit(), { name: 'ml' });
  // The dose is held in thousandths: 1125 means 1.125, which is written "1,125" in German.
  const dose = Object.assign(new TrackingData('medications2'), { text: 'Tropfen', value: 1125, medicationUnit });
  // `draw` doesn't fit here, as it waits for a chart image and this view is a list of texts.
  render(
    <Provider store={createStore(combineReducers({ overviews }))}>
      <InGerman>
        <DetailView
          height={200}
          trackingType="medications2"
          detailViewDayIndex={0}
          trackingDataArray={[dose]}
          closeButton={createRef()}
          onClose={() => undefined}
        />
      </InGerman>
    </Provider>,
  );
  expect(screen.getByText('Tropfen 1,125 ml')).toBeTruthy();
});
