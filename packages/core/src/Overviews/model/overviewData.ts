import { mapRealmTrackingDataToTrackingData, type TrackingData } from '@kelvo/database';

import { type ChartPoint } from '../../Charts/plot';
import { getSliderValue, trackingDataFromDate } from '../../Tracking';
import { BowelMovementsOverviewTracking, type OverviewTrackingType } from '../overviewsTypes';
import { averageAggregation, mapStoolValue, mapWorkoutValue, StoolValueType, sumAggregation } from './chartValues';
import { graphTypeFromOverviewTrackingType } from './chartVocabulary';

/** A day's entries of a type that has no scale. */
export interface DailyTrackingData {
  date: number;
  trackingDataArray: readonly TrackingData[];
}

/** The data for the chart of a period. `date` is the index of the day in the period, from 0; days without data are omitted. */
export interface OverviewData {
  lineData: ChartPoint[];
  /** The second line; empty for types with only one. */
  lineData2: ChartPoint[];
  /** The single entries of each day; empty for charts that don't draw them behind the line. */
  barData: ChartPoint[][];
  dailyTrackingData: DailyTrackingData[];
}

type Value = number | null | undefined;

interface DayRule {
  /** Converts the value of an entry for the chart. Null or undefined means that the entry is ignored; the others of its day still count. */
  valueOf: (value: Value) => Value;
  total: (values: readonly number[]) => number;
}

const yMax = 100;

/** The value of the stool answer "Nothing": there was no bowel movement. */
const NO_STOOL = 0;

const asStored: DayRule = { valueOf: (value) => value, total: averageAggregation };

const dayRules: Readonly<Record<OverviewTrackingType, DayRule | null>> = {
  [BowelMovementsOverviewTracking]: { valueOf: (value) => (value === NO_STOOL ? 0 : 1), total: sumAggregation },
  // In glasses.
  water: { valueOf: (value) => getSliderValue(5, value), total: sumAggregation },
  sleep: { valueOf: (value) => value, total: (values) => sumAggregation(values, yMax) },
  workout: { valueOf: (value) => mapWorkoutValue(value ?? NaN), total: averageAggregation },
  // Inverted for the chart: stored from 0 (very good) to 100 (awful).
  mood: { valueOf: (value) => (typeof value === 'number' ? yMax - value : undefined), total: averageAggregation },
  pain: asStored,
  bloating: asStored,
  stomachPain: asStored,
  fullness: asStored,
  stress: asStored,
  weight: asStored,
  periodCycle: asStored,
  headache: asStored,
  otherPain: asStored,
  // These types have no scale, or two lines, which are computed separately below.
  food: null,
  medications: null,
  medications2: null,
  skin: null,
  notes: null,
  additionalSymptoms: null,
  stool: null,
  heartburn: null,
  reflux: null,
  heartburnAndRefluxOverview: null,
};

const valuesOn = (day: Date, type: string): Value[] => trackingDataFromDate(day, type).map(({ value }) => value);

/** The average severity of diarrhea or of constipation. Healthy stool counts as 0 for both, so it lowers both averages. */
function stoolAverage(values: readonly Value[], side: StoolValueType): number {
  const found = values.map((value) => mapStoolValue(value ?? NaN)).filter(({ type }) => type === undefined || type === side);
  return found.length > 0 ? averageAggregation(found.map(({ type, value }) => (type === undefined ? 0 : value))) : 0;
}

/** Reads the entries of the given days and converts them for the chart of the type. */
export function getTrackingDataToDisplay(type: OverviewTrackingType | undefined, days: readonly Date[]): OverviewData {
  const data: OverviewData = { lineData: [], lineData2: [], barData: [], dailyTrackingData: [] };
  const graph = type && graphTypeFromOverviewTrackingType(type);
  if (!type || !graph) {
    return data;
  }
  const { valueOf, total } = dayRules[type] ?? asStored;

  for (const [date, day] of days.entries()) {
    switch (graph) {
      case 'custom': {
        const entries = trackingDataFromDate(day, type).map(mapRealmTrackingDataToTrackingData);
        if (entries.length > 0) {
          data.dailyTrackingData.push({ date, trackingDataArray: entries });
        }
        break;
      }
      case 'doubleLineHeartburnAndReflux': {
        for (const [line, symptom] of [[data.lineData, 'heartburn'] as const, [data.lineData2, 'reflux'] as const]) {
          const values = valuesOn(day, symptom).map((value) => value ?? 0);
          if (values.length > 0) {
            line.push({ date, value: averageAggregation(values) });
          }
        }
        break;
      }
      case 'doubleLine': {
        const values = valuesOn(day, type);
        if (values.length > 0) {
          data.lineData.push({ date, value: stoolAverage(values, StoolValueType.diarrhea) });
          data.lineData2.push({ date, value: stoolAverage(values, StoolValueType.constipation) });
        }
        break;
      }
      default: {
        const source = type === BowelMovementsOverviewTracking ? 'stool' : type;
        const values = valuesOn(day, source).flatMap((value) => valueOf(value) ?? []);
        if (values.length > 0) {
          data.lineData.push({ date, value: total(values) });
        } else if (graph === 'simpleBar') {
          data.lineData.push({ date, value: 0 });
        }
        if (values.length > 0 && graph === 'combinedLineBar') {
          data.barData.push(values.map((value) => ({ date, value })));
        }
      }
    }
  }
  return data;
}
