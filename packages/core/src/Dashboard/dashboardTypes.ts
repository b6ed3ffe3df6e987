/** The insights that the cards of the Home tab can show. */
export enum InsightTypesEnum {
  foodOnBestDays,
  foodOnWorstDays,
  stoolPerDay,
  stoolTypes,
  stressAndSymptoms,
  stepsAndSymptoms,
}

/** How the server chooses the foods of the best and the worst days. One of the four time frames is active. */
export interface FoodInsightsOptions {
  /** The start of the custom time frame; `end` is its end. */
  start: Date;
  end: Date;
  removeDuplicates: boolean;
  usePreviousDay: boolean;
  isAllTimeActive: boolean;
  isLast30DaysActive: boolean;
  isLast7DaysActive: boolean;
  isCustomTimeFrameActive: boolean;
}
