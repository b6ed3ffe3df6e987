/*
 * Checks how stored entries become the cards of a journal day, and what the editor receives from
 * such a card. Each test writes entries to the local database and reads them back through
 * getDayCards, partly followed by getCardEdit. Cards are mostly compared as joined type names,
 * which show both the grouping and the order.
 */
import { localDatabase, MealItem, openLocalDatabase, TrackingData } from '@kelvo/database';

import { followBerlinTime } from '../testing/berlinTime';
import { getCardEdit } from './cardEdit';
import { getDayCards } from './dayCards';

// Date strings without an offset are read in local time, so the 04:00 limits and the clock changes
// below depend on this zone.
followBerlinTime();
beforeEach(async () => {
  await openLocalDatabase();
  // Several tests use 5 May 2026, so entries left from an earlier test would show up in the next
  // one.
  localDatabase.write(() => localDatabase.deleteAll());
});

/** Stores an entry. `happened` and `saved` are times in Berlin. */
const store = (trackingType: string, happened: string, saved = happened, deleted = false) =>
  localDatabase.write(() =>
    localDatabase.create('TrackingData', {
      ...new TrackingData(trackingType),
      timestamptracking: new Date(happened),
      timestampentry: new Date(saved),
      deleted,
    }),
  );

const cardsOf = (day: string) =>
  getDayCards(new Date(`${day}T04:00`)).map(({ trackingDataArray }) => trackingDataArray.map(({ trackingType }) => trackingType).join());

test('entries of one category that were saved together share a card; the latest card comes first', () => {
  store('pain', '2026-05-05T08:00', '2026-05-05T12:00:00.100');
  store('mood', '2026-05-05T08:00', '2026-05-05T12:00:00.200');
  store('bloating', '2026-05-05T08:00', '2026-05-05T12:00:00.499');
  // Saving times are rounded to whole seconds: .100 to .499 become 12:00:00, but .500 becomes
  // 12:00:01. So this pain entry gets its own card.
  store('pain', '2026-05-05T08:00', '2026-05-05T12:00:00.500');
  store('water', '2026-05-05T23:00', '2026-05-05T11:00');
  store('sleep', '2026-05-05T23:30', '2026-05-05T11:00', true);
  // Water was saved first but happened last, so it leads. The other cards all happened at 08:00
  // and follow by saving time, earliest first. The deleted sleep entry is missing.
  expect(cardsOf('2026-05-05')).toEqual(['water', 'pain,bloating', 'mood', 'pain']);
});

test('a journal day lasts until 04:00 of the next day, also when the clocks change that night', () => {
  // The clocks go forward on 29 March and back on 25 October.
  for (const [before, day, after] of [
    ['2026-03-28', '2026-03-29', '2026-03-30'],
    ['2026-10-24', '2026-10-25', '2026-10-26'],
  ] as const) {
    // The four entries lie just before and exactly on both limits of the day. Adding 24 hours to
    // 04:00 on 28 March would give 05:00 on the 29th, and the food entry would land on the wrong
    // day.
    store('notes', `${day}T03:59:59.999`);
    store('food', `${day}T04:00`);
    store('water', `${after}T03:59:59.999`);
    store('skin', `${after}T04:00`);
    expect([before, day, after].map(cardsOf)).toEqual([['notes'], ['water', 'food'], ['skin']]);
  }
});

test('skips an entry of an unknown type and shows the others', () => {
  store('smell', '2026-05-05T08:00');
  store('mood', '2026-05-05T08:00');
  expect(cardsOf('2026-05-05')).toEqual(['mood']);
});

test('the editor also gets empty entries for the other types of the category, except for medications', () => {
  const editOf = (type: string) => {
    // Each call stores its entry on the same day, so the entry of the previous call has to go
    // first.
    localDatabase.write(() => localDatabase.deleteAll());
    store(type, '2026-05-05T08:00');
    return getDayCards(new Date('2026-05-05T04:00'))
      .flatMap((card) => getCardEdit(card).entries)
      .map(({ trackingType }) => trackingType);
  };
  // Entries of the card come before the added ones, hence bloating before pain.
  expect(['bloating', 'medications', 'medications2'].map(editOf)).toEqual([['bloating', 'pain'], ['medications'], ['medications2']]);
});

test('changes in the editor do not change the card', () => {
  localDatabase.write(() =>
    localDatabase.create('TrackingData', {
      ...new TrackingData('food'),
      text: 'mittags',
      timestamptracking: new Date('2026-05-05T12:00'),
      mealItems: [Object.assign(new MealItem(), { name: 'Suppe' })],
    }),
  );
  const [card] = getDayCards(new Date('2026-05-05T04:00'));
  const [entry] = (card && getCardEdit(card).entries) ?? [];
  Object.assign(entry ?? {}, { text: 'abends' });
  // The meal is a nested object: a shallow copy of the entry would protect `text` but still share
  // this name with the card.
  Object.assign(entry?.mealItems[0] ?? {}, { name: 'Eintopf' });
  const [shown] = card?.trackingDataArray ?? [];
  // If no card were found, both values would be undefined and the comparison would fail, so the
  // fallbacks above cannot hide a missing card.
  expect([shown?.text, shown?.mealItems[0]?.name]).toEqual(['mittags', 'Suppe']);
});
