/*
 * Checks that the lists and tables about overview types agree with each other: picker order,
 * charts, icons, labels and the conversion of values. A type added in one place but not in another
 * shows up here by name, because most tests collect the offending types or labels and compare them
 * with a short expected list. The pickers depend on the categories stored in the local database,
 * so it is emptied before each test. With no stored categories, the full weekly list is expected.
 */
import { getTrackingTypeEnumValues, localDatabase, openLocalDatabase, TrackingCategory, trackingTypesActiveOrdered } from '@kelvo/database';
import { loadEnglishMessages } from '@kelvo/translations';

import { typeWithChart } from '../overviewsTypes';
import { averageAggregation, mapStoolValue, mapWorkoutValue, StoolValueType, sumAggregation } from './chartValues';
import {
  bottomLabelForChartFromOverviewTrackingType,
  detailViewTitleForTrackingType,
  graphTypeFromOverviewTrackingType,
  labelFromOverviewTrackingType,
  tagOverviewCellBodyLabelForTrackingType,
  topLabelForChartFromOverviewTrackingType,
} from './chartVocabulary';
import {
  iconOverviewPickerActiveFromOverviewTrackingType,
  iconOverviewPickerInactiveFromOverviewTrackingType,
  overviewTrackingTypesActiveOrdered,
} from './pickerTypes';

beforeEach(async () => {
  await openLocalDatabase();
  localDatabase.write(() => localDatabase.deleteAll());
});

/**
 * The expected order with an empty database. Derived views stand right after their source:
 * bowelMovements after stool, heartburnAndRefluxOverview after heartburn.
 */
const weekly = [
  ['food', 'water', 'stool', 'bowelMovements', 'pain', 'bloating', 'stomachPain', 'fullness'],
  ['heartburn', 'heartburnAndRefluxOverview', 'reflux', 'mood', 'stress', 'medications2', 'weight', 'periodCycle', 'skin'],
  ['workout', 'sleep', 'headache', 'otherPain', 'notes', 'additionalSymptoms'],
].flat();

test('the pickers offer the active types, each followed by the views that are derived from it', () => {
  expect(overviewTrackingTypesActiveOrdered('weekly', 'IBS')).toEqual(weekly);
  // These are the weekly types whose graph is "custom"; they show entries instead of a scale.
  const notMonthly = ['food', 'medications2', 'skin', 'notes', 'additionalSymptoms'];
  expect(overviewTrackingTypesActiveOrdered('monthly', 'IBS')).toEqual(weekly.filter((type) => !notMonthly.includes(type)));
  localDatabase.write(() => {
    for (const [indexPosition, categoryType] of ['stoolCategory', 'heartburnAndRefluxCategory', 'waterCategory'].entries()) {
      // Only water is active. Switching off stool and heartburn must also remove the views derived
      // from them, although water comes last in the order.
      localDatabase.create('TrackingCategoryElement', { categoryType, indexPosition, isActive: categoryType === 'waterCategory' });
    }
  });
  expect(overviewTrackingTypesActiveOrdered('weekly', 'IBS')).toEqual(['water']);
});

test('every type of the weekly picker has a chart and two icons, except heartburn and reflux, which share theirs', () => {
  // Returns the types for which a lookup finds nothing, so a failure names the type that lacks a
  // chart or an icon.
  const without = (find: (type: string) => unknown) => weekly.filter((type) => find(type) === undefined);
  expect(without(graphTypeFromOverviewTrackingType)).toEqual(['heartburn', 'reflux']);
  expect(without(iconOverviewPickerActiveFromOverviewTrackingType)).toEqual(['heartburn', 'reflux']);
  expect(without(iconOverviewPickerInactiveFromOverviewTrackingType)).toEqual(['heartburn', 'reflux']);
});

test('the week and the month open with a chart, whichever category comes first in the user’s order', () => {
  for (const categoryType of Object.values(TrackingCategory)) {
    localDatabase.write(() => {
      // Removes the category of the previous round, so the current one is alone and therefore
      // first.
      localDatabase.deleteAll('TrackingCategoryElement');
      localDatabase.create('TrackingCategoryElement', { categoryType, indexPosition: 0, isActive: true });
    });
    for (const overview of ['weekly', 'monthly'] as const) {
      // Heartburn and reflux have no chart of their own, so the first type passes through
      // typeWithChart before its graph is looked up.
      const first = typeWithChart(trackingTypesActiveOrdered(overview, 'IBS')[0]);
      // True means that there is a first type but no graph for it. Having no first type is
      // accepted. The category is in the array only so that a failure shows which one it was.
      expect([categoryType, first && !graphTypeFromOverviewTrackingType(first)]).not.toContain(true);
    }
  }
});

test('every label has a translation', async () => {
  const messages: Partial<Record<string, string>> = await loadEnglishMessages();
  const types = [...getTrackingTypeEnumValues(), 'bowelMovements', 'heartburnAndRefluxOverview'];
  // Lookups that have no text for a type return undefined, and `?? []` drops those, so only
  // existing labels are checked.
  const labels = [
    topLabelForChartFromOverviewTrackingType,
    bottomLabelForChartFromOverviewTrackingType,
    labelFromOverviewTrackingType,
    detailViewTitleForTrackingType,
    tagOverviewCellBodyLabelForTrackingType,
  ].flatMap((find) => types.flatMap((type) => find(type) ?? []));
  // Reports ids whose message is missing and also those whose message is empty.
  expect(labels.filter(({ id }) => !messages[id])).toEqual([]);
});

test('maps stool and workout values for the charts, including values that the sliders do not have', () => {
  const { constipation, diarrhea } = StoolValueType;
  // 50 is no stored stool answer and gives -1, which keeps unknown apart from the healthy 0.
  expect([0, 14, 28, 42, 57, 71, 85, 100, 50].map(mapStoolValue)).toEqual([
    { value: 99, type: constipation },
    { value: 66, type: constipation },
    { value: 33, type: constipation },
    { value: 0 },
    { value: 0 },
    { value: 33, type: diarrhea },
    { value: 66, type: diarrhea },
    { value: 99, type: diarrhea },
    { value: -1 },
  ]);
  // For workouts an unknown value gives 0, below the 40 of the easiest one.
  expect([0, 50, 100, 25].map(mapWorkoutValue)).toEqual([40, 80, 120, 0]);
});

test('combines the values of a day: as a sum, with or without a maximum, or as an average', () => {
  expect([sumAggregation([60, 70]), sumAggregation([60, 70], 100), sumAggregation([])]).toEqual([130, 100, 0]);
  // 125 / 3 is 41.666…, which matches 41.67 within the default precision of two digits.
  expect(averageAggregation([0, 25, 100])).toBeCloseTo(41.67);
});
