/*
 * Runs real actions through the `tracking` reducer and checks the result with the selectors.
 * `begin` opens the editor with some records, and `after` applies further actions to that state.
 * Because the reducer changes records in place, several tests keep a reference to a record or meal
 * and look at it afterwards instead of at the returned state.
 */
import { CustomFoodItem, type TrackingData } from '@kelvo/database';

import { type AppAction } from '../Effects';
import {
  deleteTrackingDataActionCreator,
  getDidTrackForCategoryDict,
  getFoodItemsFromTrackingData,
  getMealItem,
  getMedicationCellExpandedState,
  getSliderValue,
  getTrackingData,
  getUnsavedTrackingDefaultValue,
  initTrackingActionCreator,
  isFavouriteComponentVisible,
  isSelectedTag,
  showRecentlyUsedFoodActionCreator,
  toggleMedicationCellActionCreator,
  toggleRecentlyUsedFavouriteActionCreator,
  tracking,
  type TrackingState,
  updateTrackingDataFoodActionCreator as food,
  updateTrackingDataFreeTextActionCreator as text,
  updateTrackingDataMedicationsActionCreator,
  updateTrackingDataSliderActionCreator as slider,
  updateTrackingDataTagActionCreator as tag,
  updateTrackingTimestampActionCreator as time,
  updateWeightTrackingActionCreator as weight,
} from '.';
import { entry } from './testing/journal';

/**
 * Without a state the first action reaches `tracking` with undefined, so the reducer builds its
 * own initial state. An empty list of actions returns the given state itself.
 */
const after = (actions: AppAction[], state?: TrackingState) => actions.reduce<TrackingState | undefined>(tracking, state) as TrackingState;
const begin = (records: TrackingData[] = getUnsavedTrackingDefaultValue(), isEdit = false) =>
  after([initTrackingActionCreator(records, isEdit, 'foodCategory')]);

const apple = new CustomFoodItem('apple', 'Apfel');

// Each row gives a description, the entry's type, the actions and the expected `didTrack`. In the
// last row the deletion sets `didTrack` to true, and the new time then resets it to false, because
// the entry is deleted and holds no data.
test.each<[string, string, AppAction[], boolean]>([
  ['the first position, which stores 0', 'stool', [slider('stool', 1, 8)], true],
  ['a slider moved back to no answer', 'mood', [slider('mood', 3, 5), slider('mood', 0, 5)], false],
  ['a weight', 'weight', [weight(72.5)], true],
  ['a weight that was cleared', 'weight', [weight(72.5), weight()], false],
  ['an empty text while its field has the focus', 'notes', [text('notes', '')], true],
  ['tags without an answer', 'bloating', [tag('bloating', 'gassy')], false],
  ['tags of the skin', 'skin', [tag('skin', 'dry')], true],
  ['tags of the skin that were all removed again', 'skin', [tag('skin', 'dry'), tag('skin', 'dry')], false],
  ['an ingredient', 'food', [food([apple])], true],
  ['only a photo', 'food', [food([], undefined, 'photo.jpg')], true],
  ['an emptied meal', 'food', [food([apple], 'Suppe'), food([], '')], false],
  ['an empty entry that was deleted and got a new time', 'mood', [deleteTrackingDataActionCreator('mood'), time(new Date(0))], false],
])('tells whether an entry holds data: %s', (_what, type, actions, expected) => {
  const { unsavedTracking } = after(actions, begin());
  expect(getTrackingData(type, unsavedTracking)?.didTrack).toBe(expected);
  // The other default entries must stay untracked, so exactly one category is true when the entry
  // holds data and none when it doesn't.
  expect(Object.values(getDidTrackForCategoryDict(unsavedTracking)).filter(Boolean)).toHaveLength(expected ? 1 : 0);
});

test('changes a record in place, so that an editor holding it sees the change, and creates a new array for the others', () => {
  const state = begin();
  // Fetched before the changes, so the expectations on it fail if the reducer ever replaces the
  // record by a copy.
  const held = getTrackingData('workout', state.unsavedTracking);
  const { unsavedTracking } = after([slider('workout', 3, 3), tag('workout', 'yoga'), tag('workout', 'short & intense')], state);
  // Position 3 of 3 is stored as 100, the top of the scale. `tags` holds the same tags as
  // `tagsArray`, joined by "|".
  expect(held).toMatchObject({ value: 100, tagsArray: ['yoga', 'short & intense'], tags: 'yoga|short & intense' });
  expect(unsavedTracking).not.toBe(state.unsavedTracking);
  expect(isSelectedTag('workout', unsavedTracking, 'yoga')).toBe(true);
});

test.each([
  [3, 50, 2],
  [4, 100, 4],
  [4, 99, 4], // stored by older versions of the app
  [5, 40, undefined],
  [5, null, undefined],
  [8, 57, 5],
  [6, 0, undefined],
])('on a slider with %s positions, the stored value %s is shown at position %s', (positions, value, position) => {
  expect(getSliderValue(positions, value)).toBe(position);
});

test('an entry is no longer deleted when the user writes in it after its deletion could not be saved', () => {
  const note = entry('notes', { text: 'alt' });
  // The returned state isn't needed, because `note` itself is changed. The deletion sets
  // `deleted`, and the text that follows clears it again, as the entry then holds data.
  after([deleteTrackingDataActionCreator('notes'), text('notes', 'neu')], begin([note], true));
  expect(note).toMatchObject({ deleted: false, didTrack: true });
});

test('replaces the whole meal: a change without a photo path also removes the stored photo', () => {
  const state = begin();
  const meal = getMealItem(state.unsavedTracking);
  Object.assign(meal ?? {}, { imagePath: 'stored' });
  // The third argument is the temporary path. As long as one is passed, the stored `imagePath`
  // stays; the same change without it, further down, clears `imagePath`.
  after([food([apple], 'Kompott', 'file:///stored.jpg.encrypted')], state);
  expect(meal).toMatchObject({ name: 'Kompott', imagePath: 'stored', customFoodItems: [apple], foodItemSchemas: [] });
  expect(getFoodItemsFromTrackingData(state.unsavedTracking)).toEqual([apple]);
  after([food([apple], 'Kompott')], state);
  expect(meal?.imagePath).toBeUndefined();
});

test('puts medications at the end, and keeps at most one medication cell open', () => {
  const [tea, drops] = [entry('medications2', { text: 'Tee' }), entry('medications2', { text: 'Tropfen' })];
  // Edit mode matters here: only then does opening the editor create the medication cells, and
  // toggling can't add a missing one.
  const state = begin([tea, entry('mood'), drops], true);
  const toggle = ({ realmIdString }: TrackingData) => toggleMedicationCellActionCreator(realmIdString);
  // Every call starts from the same `state`. That works because toggling builds new cells and
  // leaves the old ones untouched, unlike changes to the entries.
  const open = (actions: AppAction[]) => {
    const cells = after(actions, state).medicationCellsExpandedState;
    return [tea, drops].map(({ realmIdString }) => getMedicationCellExpandedState(cells, realmIdString));
  };
  expect(open([])).toEqual([false, false]);
  // Opening the drops closes the tea, since a toggle collapses each cell whose key doesn't match.
  expect(open([toggle(tea), toggle(drops)])).toEqual([false, true]);
  expect(open([toggle(drops), toggle(drops)])).toEqual([false, false]);
  const { unsavedTracking } = after([updateTrackingDataMedicationsActionCreator([drops])], state);
  expect(unsavedTracking.map(({ trackingType }) => trackingType)).toEqual(['mood', 'medications2']);
});

test('collapses both food panels together, and hides the favourites until the next edit', () => {
  const state = begin();
  const { recentlyUsedFavouriteComponentsState: panels } = after(
    [toggleRecentlyUsedFavouriteActionCreator('RecentlyUsedFood'), showRecentlyUsedFoodActionCreator()],
    state,
  );
  // Toggling one food panel collapses both, while the medication panel stays as it was. Hiding the
  // favourites changes only `visible`.
  expect(panels).toEqual({
    FavouriteFood: { visible: false, expanded: false },
    RecentlyUsedFood: { visible: true, expanded: false },
    RecentlyUsedMedication: { visible: true, expanded: true },
  });
  expect(isFavouriteComponentVisible(false, panels)).toBe(false);
  expect(isFavouriteComponentVisible(false, begin().recentlyUsedFavouriteComponentsState)).toBe(true);
});
