import { type MessageId } from '../../Language';
import { type FoodInsightsOptions, InsightTypesEnum as Types } from '../dashboardTypes';

interface InsightTexts {
  title: MessageId;
  helpTitle: MessageId;
  help: MessageId;
  /** Shown while days are missing. */
  placeholder?: MessageId;
}

const foodHelp = { helpTitle: 'dashboard.bestWorstDays.infoTitle', help: 'dashboard.bestWorstDays.infoContent' } as const;

const texts: Readonly<Record<Types, InsightTexts>> = {
  [Types.foodOnBestDays]: {
    title: 'dashboard.bestWorstDays.foodOnBest3Days',
    ...foodHelp,
    placeholder: 'dashboard.bestWorstDays.bestPlaceholder',
  },
  [Types.foodOnWorstDays]: {
    title: 'dashboard.bestWorstDays.foodOnWorst3Days',
    ...foodHelp,
    placeholder: 'dashboard.bestWorstDays.worstPlaceholder',
  },
  [Types.stoolPerDay]: {
    title: 'dashboard.stoolPerDay',
    helpTitle: 'dashboard.stoolPerDay.infoTitle',
    help: 'dashboard.stoolPerDay.infoContent',
  },
  [Types.stoolTypes]: {
    title: 'dashboard.stoolTypes',
    helpTitle: 'dashboard.stoolTypes.infoTitle',
    help: 'dashboard.stoolTypes.infoContent',
  },
  [Types.stressAndSymptoms]: {
    title: 'dashboard.stressAndSymptoms',
    helpTitle: 'dashboard.stressAndSymptoms.infoTitle',
    help: 'dashboard.stressAndSymptoms.infoContent',
    placeholder: 'dashboard.stressAndSymptoms.placeholder',
  },
  [Types.stepsAndSymptoms]: {
    title: 'dashboard.stepsAndSymptoms',
    helpTitle: 'dashboard.stepsAndSymptoms.infoTitle',
    help: 'dashboard.stepsAndSymptoms.infoContent',
    placeholder: 'dashboard.stepsAndSymptoms.placeholder',
  },
};

export const insightHeaderTitleFromType = (type: Types) => ({ id: texts[type].title });
export const insightHelpTitleFromType = (type: Types) => ({ id: texts[type].helpTitle });
export const insightHelpMessageFromType = (type: Types) => ({ id: texts[type].help });
export const insightPlaceHolderTextFromType = (type: Types) => ({
  id: texts[type].placeholder ?? 'dashboard.bestWorstDays.bestPlaceholder',
});

const frequencies: Partial<Record<string, MessageId>> = {
  AVERAGE: 'dashboard.stoolPerDay.average',
  MAXIMUM: 'dashboard.stoolPerDay.maximum',
};
/** `name` is the server's "MINIMUM", "AVERAGE" or "MAXIMUM". */
export const stoolTypeNameFromType = (name: string) => ({ id: frequencies[name] ?? 'dashboard.stoolPerDay.minimum' });

export enum FoodInsightsFiltersEnum {
  hideDuplicates = 'hideDuplicates',
  foodFromThePreviousDay = 'foodFromThePreviousDay',
}
export enum FoodInsightsTimeframeEnum {
  allTime = 'allTime',
  last30Days = 'last30Days',
  last7Days = 'last7Days',
  custom = 'custom',
}

type Flag = { [Name in keyof FoodInsightsOptions]: FoodInsightsOptions[Name] extends boolean ? Name : never }[keyof FoodInsightsOptions];

interface Option<Id> {
  id: Id;
  title: { id: MessageId };
  /** The setting that this option changes. */
  flag: Flag;
}

export const getFoodInsightsFilterOptions = (): readonly Option<FoodInsightsFiltersEnum>[] => [
  {
    id: FoodInsightsFiltersEnum.hideDuplicates,
    title: { id: 'dashboard.bestWorstDays.settings.hideDuplicates' },
    flag: 'removeDuplicates',
  },
  {
    id: FoodInsightsFiltersEnum.foodFromThePreviousDay,
    title: { id: 'dashboard.bestWorstDays.settings.foodFromThePreviousDay' },
    flag: 'usePreviousDay',
  },
];

export const getFoodInsightsTimeframeOptions = (): readonly Option<FoodInsightsTimeframeEnum>[] => [
  { id: FoodInsightsTimeframeEnum.allTime, title: { id: 'dashboard.bestWorstDays.settings.allTime' }, flag: 'isAllTimeActive' },
  { id: FoodInsightsTimeframeEnum.last30Days, title: { id: 'dashboard.bestWorstDays.settings.last30Days' }, flag: 'isLast30DaysActive' },
  { id: FoodInsightsTimeframeEnum.last7Days, title: { id: 'dashboard.bestWorstDays.settings.last7Days' }, flag: 'isLast7DaysActive' },
  { id: FoodInsightsTimeframeEnum.custom, title: { id: 'dashboard.bestWorstDays.settings.custom' }, flag: 'isCustomTimeFrameActive' },
];
