/*
 * Holds the state of the journal editor and changes it by a table of rules, one per action type.
 * `tracking` looks up the rule for an action and merges the fields it returns into a new state.
 * Rules that touch entries go through `answer`, `annotate` or `changeEntries`, which change the
 * shared records in place and renew only the array. Compare arrays, not records, to notice a
 * change. Opening the editor resets the entries, refused numbers and panels, so that action has to
 * come before any edits.
 */
import {
  type CustomFoodItem,
  type FoodItemSchema,
  getRecentlyUsedMedications,
  getTrackingTypeEnumValues,
  type TrackingData,
} from '@kelvo/database';
import { now, nowMs } from '@kelvo/platform/clock';

import { type AppAction } from '../Effects';
import { holdsData, toggleTag } from './model/entryData';
import { storedSliderValue } from './model/sliderValues';
import * as actions from './trackingActions';
import { getMedicationTrackingData } from './trackingSelectors';
import { type MedicationCellState, type PanelStates, type TrackingState } from './trackingTypes';

/**
 * Shared by the initial state and each opening of the editor. It must never be mutated;
 * `changePanels` copies the panels for that reason.
 */
const allPanelsOpen: PanelStates = {
  FavouriteFood: { visible: true, expanded: true },
  RecentlyUsedFood: { visible: true, expanded: true },
  RecentlyUsedMedication: { visible: true, expanded: true },
};
const atTheirStart = Object.fromEntries(getTrackingTypeEnumValues().map((type) => [type, 0]));

/**
 * A function rather than a constant, so that the clock is read when the state is created and not
 * when the module loads.
 */
const initialState = (): TrackingState => ({
  isSavingTrackingData: false,
  saveProblem: null,
  unsavedTracking: [],
  openedRecordIds: [],
  refusedNumbers: {},
  isEditionMode: false,
  isFromEmptyState: false,
  selectedCategory: 'weightCategory',
  lastTimeTrackingDBModified: now(),
  lastTimeTrackingCategoriesChanged: now(),
  lastTimeFavouriteMealItemsChanged: null,
  tagComponentsScrollPositions: atTheirStart,
  medicationSearchResults: [],
  medicationSearchQuery: '',
  medicationsPage: 0,
  medicationCellsExpandedState: [],
  recentlyUsedMedications: [],
  foodItemSearchViewFavouriteVisible: false,
  foodItemsSelectedFavourite: [],
  recentlyUsedFavouriteComponentsState: allPanelsOpen,
});

/**
 * The fields a rule wants to replace. Fields left out keep their value, whereas a field set to
 * undefined overwrites it.
 */
type Changes = Partial<TrackingState>;

/** Mutates the records in place, because editors and a running save hold references to them. Only the array is new. */
function changeEntries({ unsavedTracking }: TrackingState, change: (entry: TrackingData) => void, trackingType?: string): Changes {
  // Without a type the change applies to every entry. With one it applies to all entries of that
  // type, not just the first, and does nothing if there are none.
  unsavedTracking.filter((entry) => !trackingType || entry.trackingType === trackingType).forEach(change);
  return { unsavedTracking: [...unsavedTracking] };
}

/** Changes the answer of an entry. Afterwards `didTrack` tells whether the entry still holds data. */
function answer(state: TrackingState, trackingType: string, change: (entry: TrackingData) => void): Changes {
  const changeAnswer = (entry: TrackingData) => {
    change(entry);
    // Has to run after the change and before the next line, which depends on the new result. A
    // deleted note that gets a text becomes tracked and is no longer deleted; one that still holds
    // no data keeps its `deleted` flag.
    entry.didTrack = holdsData(entry);
    entry.deleted &&= !entry.didTrack; // may still be true after a deletion that could not be saved
  };
  return changeEntries(state, changeAnswer, trackingType);
}

/** Changes an entry's tags or time, not its answer. A tracked entry stays tracked, even without an answer, unless it is deleted. */
function annotate(state: TrackingState, change: (entry: TrackingData) => void, trackingType?: string): Changes {
  const changeNote = (entry: TrackingData) => {
    change(entry);
    // An entry that was tracked without an answer stays tracked when only a tag changes. A deleted
    // entry has `didTrack` true as well, so without the check of `deleted` a new time would leave
    // it tracked although it holds nothing.
    entry.didTrack = holdsData(entry) || (entry.didTrack && !entry.deleted);
  };
  return changeEntries(state, changeNote, trackingType);
}

/**
 * One collapsed cell per medication entry, in the order of the entries. Other types get no cell.
 */
const closedCells = (entries: readonly TrackingData[]): MedicationCellState[] =>
  getMedicationTrackingData(entries).map(({ realmIdString }) => ({ cellKey: realmIdString, expanded: false }));

function changePanels(
  { recentlyUsedFavouriteComponentsState: panels }: TrackingState,
  changes: { [Panel in keyof PanelStates]?: Partial<PanelStates[Panel]> },
): Changes {
  // Merges on two levels: a named panel keeps the properties that its change omits, and panels
  // that aren't named keep their object. `{ FavouriteFood: { visible: false } }` therefore leaves
  // `expanded` alone.
  const changed = Object.entries(changes).map(([name, change]) => [name, { ...panels[name as keyof PanelStates], ...change }]);
  return { recentlyUsedFavouriteComponentsState: { ...panels, ...Object.fromEntries(changed) } };
}

/**
 * `never` lets rules for different actions share one map, as a function for any specific action
 * also accepts `never`. The price is that the compiler can't check the call in `tracking`.
 */
type Rule = [type: string, change: (state: TrackingState, action: never) => Changes];

/**
 * Ties a rule to its action creator. `match` is never called here; its type alone tells the
 * compiler which action the rule receives. Two rules for the same type would not be combined,
 * since the later one replaces the earlier in the map.
 */
const when = <Action extends AppAction>(
  { type }: { type: string; match(action: AppAction): action is Action },
  change: (state: TrackingState, action: Action) => Changes,
): Rule => [type, change];

/**
 * Reads the clock at each call, so every change gives a new date. Serves as a complete rule and is
 * also spread into the result of a successful save.
 */
const databaseChanged = () => ({ lastTimeTrackingDBModified: now() });
const favouritesChanged = () => ({ lastTimeFavouriteMealItemsChanged: nowMs() });

/**
 * The first rule takes over the caller's array and records without copying, so later edits show up
 * in the objects that the caller passed. It also notes their ids, which stay fixed even when
 * medications are added or removed during editing.
 */
const rules = new Map<string, Rule[1]>([
  when(actions.initTrackingActionCreator, (_, { trackingDataArray, isEditionMode, selectedCategory }) => ({
    unsavedTracking: trackingDataArray,
    openedRecordIds: trackingDataArray.map(({ realmIdString }) => realmIdString),
    refusedNumbers: {},
    isEditionMode,
    selectedCategory,
    saveProblem: null,
    tagComponentsScrollPositions: atTheirStart,
    medicationCellsExpandedState: isEditionMode ? closedCells(trackingDataArray) : [],
    recentlyUsedFavouriteComponentsState: allPanelsOpen,
  })),
  when(actions.updateTrackingDataSliderActionCreator, (state, { trackingType, value, sliderRange }) =>
    answer(state, trackingType, (entry) => {
      // The action carries a position, but the entry stores a value on a scale up to 100: position
      // 1 of 8 becomes 0 and position 3 of 3 becomes 100. Note that the range comes first in this
      // call.
      entry.value = storedSliderValue(sliderRange, value);
    }),
  ),
  when(actions.updateWeightTrackingActionCreator, (state, { value }) =>
    answer(state, 'weight', (entry) => {
      // Stored as the action carries it, without the slider's scaling. After a cleared weight
      // `answer` finds no data and resets `didTrack`.
      entry.value = value;
    }),
  ),
  when(actions.updateRefusedNumberActionCreator, ({ refusedNumbers }, { entryKey, refused }) => ({
    refusedNumbers: { ...refusedNumbers, [entryKey]: refused },
  })),
  when(actions.updateTrackingDataFreeTextActionCreator, (state, { trackingType, text }) =>
    answer(state, trackingType, (entry) => {
      entry.text = text;
    }),
  ),
  when(actions.updateTrackingDataFoodActionCreator, (state, { foodItems, text, imagePathTemp }) =>
    answer(state, 'food', ({ mealItems: [meal] }) => {
      // An entry without a meal isn't given one; `answer` still works out its `didTrack`
      // afterwards.
      if (meal) {
        // The action describes the whole meal, not a difference. Whatever it leaves out is lost,
        // so callers must pass name, photo and foods each time.
        meal.name = text;
        meal.imagePathTemp = imagePathTemp;
        // The stored photo is kept only while a temporary path is given. Without one the user has
        // no photo any more, and both paths end up undefined.
        meal.imagePath = imagePathTemp ? meal.imagePath : undefined;
        // Splits the foods by kind, because the meal keeps two lists. The order within each list
        // is kept, but not how the kinds were mixed: own, database, own is read back as database,
        // own, own.
        meal.customFoodItems = foodItems.filter((food): food is CustomFoodItem => food.isFoodItemCustom());
        meal.foodItemSchemas = foodItems.filter((food): food is FoodItemSchema => !food.isFoodItemCustom());
      }
    }),
  ),
  when(actions.updateTrackingDataTagActionCreator, (state, { trackingType, tagKey }) =>
    trackingType === 'skin'
      ? answer(state, trackingType, (entry) => toggleTag(entry, tagKey))
      : annotate(state, (entry) => toggleTag(entry, tagKey), trackingType),
  ),
  when(actions.updateTrackingDataMedicationsActionCreator, ({ unsavedTracking }, { trackingDataMedicationArray }) => ({
    unsavedTracking: [...unsavedTracking.filter(({ trackingType }) => trackingType !== 'medications2'), ...trackingDataMedicationArray],
  })),
  when(actions.updateTrackingTimestampActionCreator, (state, { timestamp }) =>
    annotate(state, (entry) => {
      // All entries share this one Date object, so replace it for a new time and never modify it.
      entry.timestamptracking = timestamp;
    }),
  ),
  when(actions.deleteTrackingDataActionCreator, (state, { trackingType }) =>
    changeEntries(state, (entry) => Object.assign(entry, { deleted: true, didTrack: true }), trackingType),
  ),
  when(actions.setIsFromEmptyStateActionCreator, (_, { isFromEmptyState }) => ({ isFromEmptyState })),
  when(actions.selectTrackingCategoryActionCreator, (_, { trackingCategory }) => ({ selectedCategory: trackingCategory })),
  when(actions.updateTagComponentScrollPositionActionCreator, ({ tagComponentsScrollPositions }, { trackingType, position }) => ({
    tagComponentsScrollPositions: { ...tagComponentsScrollPositions, [trackingType]: position },
  })),

  when(actions.saveTrackingDataActionCreator, () => ({ isSavingTrackingData: true, saveProblem: null })),
  when(actions.saveTrackingDataSuccessActionCreator, (_, { isPhotoMissing }) => ({
    isSavingTrackingData: false,
    saveProblem: isPhotoMissing ? 'photoMissing' : null,
    ...databaseChanged(),
  })),
  when(actions.saveTrackingDataFailedActionCreator, () => ({ isSavingTrackingData: false, saveProblem: 'notSaved' })),
  when(actions.updateLastTimeTrackingDBChangedActionCreator, databaseChanged),
  when(actions.removeEmptyImagesFromMealItemsSuccess, databaseChanged),
  when(actions.updateLastTimeTrackingCategoriesChangedActionCreator, () => ({ lastTimeTrackingCategoriesChanged: now() })),

  when(actions.filterMedicationSearchResultsActionCreator, (state, { query }) =>
    query === state.medicationSearchQuery ? {} : { medicationSearchQuery: query, medicationsPage: 0 },
  ),
  when(actions.filterMedicationSearchResultsSuccessActionCreator, (_, { searchResults, next }) => ({
    medicationSearchResults: searchResults,
    medicationsPage: next,
  })),
  when(actions.initMedicationSearchResultsActionCreator, (_, { searchResults }) => ({
    medicationSearchResults: searchResults,
    medicationSearchQuery: '',
  })),
  when(actions.initMedicationCellsExpandedStateActionCreator, ({ unsavedTracking }, { expandFirst }) => ({
    medicationCellsExpandedState: closedCells(unsavedTracking).map((cell, index) => (index ? cell : { ...cell, expanded: expandFirst })),
  })),
  when(actions.updateMedicationCellsExpandedStateActionCreator, (_, { medicationCellsExpandedState }) => ({
    medicationCellsExpandedState,
  })),
  when(actions.toggleMedicationCellActionCreator, ({ medicationCellsExpandedState }, { medicationCellKey }) => ({
    medicationCellsExpandedState: medicationCellsExpandedState.map(({ cellKey, expanded }) => ({
      cellKey,
      expanded: cellKey === medicationCellKey && !expanded,
    })),
  })),
  when(actions.loadRecentlyUsedMedications, () => ({ recentlyUsedMedications: getRecentlyUsedMedications() })),
  when(actions.collapseRecentlyUsedMedicationActionCreator, (state) =>
    changePanels(state, { RecentlyUsedMedication: { expanded: false } }),
  ),

  when(actions.presentFoodItemSearchViewForFavouriteActionCreator, (_, { foodItems }) => ({
    foodItemSearchViewFavouriteVisible: true,
    foodItemsSelectedFavourite: foodItems,
  })),
  when(actions.dismissFoodItemSearchViewForFavouriteActionCreator, () => ({
    foodItemSearchViewFavouriteVisible: false,
    foodItemsSelectedFavourite: [],
  })),
  when(actions.showRecentlyUsedFoodActionCreator, (state) => changePanels(state, { FavouriteFood: { visible: false } })),
  when(actions.toggleRecentlyUsedFavouriteActionCreator, (state, { componentType }) => {
    // Both food panels start expanded and no other rule changes their `expanded`, so flipping each
    // one keeps them equal. Toggling either therefore collapses or expands the pair, while the
    // medication panel moves alone.
    const { FavouriteFood, RecentlyUsedFood, RecentlyUsedMedication } = state.recentlyUsedFavouriteComponentsState;
    return componentType === 'RecentlyUsedMedication'
      ? changePanels(state, { RecentlyUsedMedication: { expanded: !RecentlyUsedMedication.expanded } })
      : changePanels(state, {
          FavouriteFood: { expanded: !FavouriteFood.expanded },
          RecentlyUsedFood: { expanded: !RecentlyUsedFood.expanded },
        });
  }),
  when(actions.postFavouriteMealItemSuccessActionCreator, favouritesChanged),
  when(actions.refreshFavouriteMealItemAndFoodPicturesActionCreator, favouritesChanged),
]);

/**
 * Not a pure reducer: it mutates records and some rules read the clock, so replaying actions on an
 * old state doesn't restore the old entries.
 */
export function tracking(state: TrackingState = initialState(), action: AppAction): TrackingState {
  const change = rules.get(action.type);
  // An unknown action returns the same object, so nothing that watches the state is notified. A
  // known one creates a new object, even when its rule returns no fields.
  return change ? { ...state, ...change(state, action as never) } : state;
}
