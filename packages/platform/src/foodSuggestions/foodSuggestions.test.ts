/*
 * Checks the suggestions for relations that must hold between foods, hours and already chosen
 * foods, using ids from the real table rather than a mock.
 */
import { foodSuggestions } from '.';

const bread = 3093;
const coffee = 3097;
const cake = 1423;
const pasta = 3739;
const tinnedTomatoes = 1050;
const onion = 3206;

const suggest = (hoursOfDate: number, selectedFoodItemsIds: number[] = []) =>
  foodSuggestions.suggestedFoodItemFor({ selectedFoodItemsIds, hoursOfDate, timeZone: 'Europe/Berlin' });

test('suggests foods by the time of day when none is chosen yet', async () => {
  const morning = await suggest(7);
  expect(morning).toEqual(expect.arrayContaining([bread, coffee]));
  expect(morning).not.toContain(onion);
  expect(await suggest(15)).toContain(cake);
  expect(await suggest(12)).toContain(pasta);
});

test('suggests foods that go with the chosen ones first, at any hour, and never a chosen one', async () => {
  for (const hour of [3, 12, 19]) {
    const withPasta = await suggest(hour, [pasta]);
    // A meal sharing one chosen food scores at least 5, an unrelated one at most 1. The hour is in
    // the pair so that a failure names it.
    expect([hour, withPasta.slice(0, 3)]).toEqual([hour, expect.arrayContaining([onion])]);
    expect(withPasta).not.toContain(pasta);
  }
  // Sharing both foods gives a meal 5 * 2² = 20 points, sharing one only 5.
  expect((await suggest(12, [pasta, onion]))[0]).toBe(tinnedTomatoes);
});

test('ignores a chosen food that is not in the table', async () => {
  expect(await suggest(7, [999_999])).toEqual(await suggest(7));
});

test('every hour has ten different suggestions', async () => {
  for (let hour = 0; hour < 24; hour++) {
    // The set drops duplicates, so a repeated id would make its size less than 10.
    expect([hour, new Set(await suggest(hour)).size]).toEqual([hour, 10]);
  }
});
