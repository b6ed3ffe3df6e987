/** The two ways in which stool can be unhealthy. */
export enum StoolValueType {
  diarrhea,
  constipation,
}

export interface StoolChartValue {
  /** Grows with the severity; 0 is healthy, -1 is an unknown value. */
  value: number;
  type?: StoolValueType;
}

const stoolValues = new Map<number, StoolChartValue>([
  [0, { value: 99, type: StoolValueType.constipation }],
  [14, { value: 66, type: StoolValueType.constipation }],
  [28, { value: 33, type: StoolValueType.constipation }],
  [42, { value: 0 }],
  [57, { value: 0 }],
  [71, { value: 33, type: StoolValueType.diarrhea }],
  [85, { value: 66, type: StoolValueType.diarrhea }],
  [100, { value: 99, type: StoolValueType.diarrhea }],
]);

/** `value` is the stored value of an entry: 0 for no stool, then from hard (14) to liquid (100). */
export const mapStoolValue = (value: number): StoolChartValue => stoolValues.get(value) ?? { value: -1 };

const workoutValues = new Map([
  [0, 40],
  [50, 80],
  [100, 120],
]);

/** Even the easiest workout, which is stored as 0, has a bar in the chart. */
export const mapWorkoutValue = (value: number): number => workoutValues.get(value) ?? 0;

export const sumAggregation = (values: readonly number[], maximum = Infinity): number =>
  Math.min(
    values.reduce((sum, value) => sum + value, 0),
    maximum,
  );

/** `values` must not be empty. */
export const averageAggregation = (values: readonly number[]): number => sumAggregation(values) / values.length;
