import { type Drawing } from '../../Images';
import { BadFoodCountdown, GoodFoodCountdown, StressCountdown } from '../../Images/Dashboard';
import { InsightTypesEnum as Types } from '../dashboardTypes';

const pictures: Partial<Record<Types, Drawing>> = {
  [Types.foodOnBestDays]: GoodFoodCountdown,
  [Types.stressAndSymptoms]: StressCountdown,
  [Types.stepsAndSymptoms]: StressCountdown,
};

/** The background picture of `DaysToGoPlaceHolder`. */
export const insightPlaceHolderImageFromType = (type: Types): Drawing => pictures[type] ?? BadFoodCountdown;
