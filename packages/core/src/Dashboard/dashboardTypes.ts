/** What a card of the Home tab tells. */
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
  /** Of the user's own time frame. */
  start: Date;
  end: Date;
  removeDuplicates: boolean;
  usePreviousDay: boolean;
  isAllTimeActive: boolean;
  isLast30DaysActive: boolean;
  isLast7DaysActive: boolean;
  isCustomTimeFrameActive: boolean;
}
