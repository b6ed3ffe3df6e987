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

/** What a chart shows of a period. `date` counts its days from 0; days that have nothing to show are left out. */
export interface OverviewData {
  lineData: ChartPoint[];
  /** For types with a second line. */
  lineData2: ChartPoint[];
  /** Each day's single entries, where they are drawn behind the line. */
  barData: ChartPoint[][];
  dailyTrackingData: DailyTrackingData[];
}

type Value = number | null | undefined;

interface DayRule {
  /** What an entry counts. It may count nothing, so that one without a sound value leaves the others their day. */
  valueOf: (value: Value) => Value;
  total: (values: readonly number[]) => number;
}

const yMax = 100;

/** The stool answer "Nothing": the user tells that there was no bowel movement. */
const NO_STOOL = 0;

const asStored: DayRule = { valueOf: (value) => value, total: averageAggregation };

const dayRules: Readonly<Record<OverviewTrackingType, DayRule | null>> = {
  [BowelMovementsOverviewTracking]: { valueOf: (value) => (value === NO_STOOL ? 0 : 1), total: sumAggregation },
  // In glasses.
  water: { valueOf: (value) => getSliderValue(5, value), total: sumAggregation },
  sleep: { valueOf: (value) => value, total: (values) => sumAggregation(values, yMax) },
  workout: { valueOf: (value) => mapWorkoutValue(value ?? NaN), total: averageAggregation },
  // Stored from very good to awful, and drawn the other way round.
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
  // These have no scale, or two lines with rules of their own.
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

/** Healthy stool counts on both sides, so it lowers them. */
function stoolAverage(values: readonly Value[], side: StoolValueType): number {
  const found = values.map((value) => mapStoolValue(value ?? NaN)).filter(({ type }) => type === undefined || type === side);
  return found.length > 0 ? averageAggregation(found.map(({ type, value }) => (type === undefined ? 0 : value))) : 0;
}

/** Reads the journal of some days and makes a value of each. */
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
