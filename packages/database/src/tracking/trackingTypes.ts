/** What an entry tells. The values are stored and exchanged with the server. */
export const TrackingType = {
  additionalSymptomsType: 'additionalSymptoms',
  bloatingType: 'bloating',
  foodType: 'food',
  headacheType: 'headache',
  /** Older entries; today each medication is a record of `medicationsType2`. */
  medicationsType: 'medications',
  medicationsType2: 'medications2',
  moodType: 'mood',
  notesType: 'notes',
  otherPainType: 'otherPain',
  tummyPainType: 'pain',
  periodType: 'periodCycle',
  skinType: 'skin',
  sleepType: 'sleep',
  stoolType: 'stool',
  stressType: 'stress',
  waterType: 'water',
  workoutType: 'workout',
  weightType: 'weight',
  heartburnType: 'heartburn',
  refluxType: 'reflux',
  stomachPainType: 'stomachPain',
  fullnessType: 'fullness',
} as const;
export type TrackingType = (typeof TrackingType)[keyof typeof TrackingType];

/** What the user sees, picks and orders. The values stay on the device. */
export const TrackingCategory = {
  additionalSymptomCategoryType: 'additionalSymptomsCategory',
  digestionCategoryType: 'digestionCategory',
  foodCategoryType: 'foodCategory',
  medicationsCategoryType: 'medicationsCategory',
  mentalCategoryType: 'mentalCategory',
  notesCategoryType: 'notesCategory',
  painCategoryType: 'painCategory',
  periodCategoryType: 'periodCategory',
  skinCategoryType: 'skinCategory',
  sleepCategoryType: 'sleepCategory',
  stoolCategoryType: 'stoolCategory',
  waterCategoryType: 'waterCategory',
  workoutCategoryType: 'workoutCategory',
  weightCategoryType: 'weightCategory',
  heartburnAndRefluxCategoryType: 'heartburnAndRefluxCategory',
  stomachProblemsCategoryType: 'stomachProblemsCategory',
} as const;
export type TrackingCategory = (typeof TrackingCategory)[keyof typeof TrackingCategory];

const typesOfCategories: Record<TrackingCategory, readonly TrackingType[]> = {
  additionalSymptomsCategory: ['additionalSymptoms'],
  digestionCategory: ['pain', 'bloating'],
  foodCategory: ['food'],
  medicationsCategory: ['medications', 'medications2'],
  mentalCategory: ['mood', 'stress'],
  notesCategory: ['notes'],
  painCategory: ['headache', 'otherPain'],
  periodCategory: ['periodCycle'],
  skinCategory: ['skin'],
  sleepCategory: ['sleep'],
  stoolCategory: ['stool'],
  waterCategory: ['water'],
  workoutCategory: ['workout'],
  weightCategory: ['weight'],
  heartburnAndRefluxCategory: ['heartburn', 'reflux'],
  stomachProblemsCategory: ['stomachPain', 'fullness'],
};

const categoriesOfTypes = new Map<string, TrackingCategory>(
  Object.values(TrackingCategory).flatMap((category) => typesOfCategories[category].map((type) => [type, category] as const)),
);

export const getTrackingTypeEnumValues = (): TrackingType[] => Object.values(TrackingType);

export function trackingCategoryTypeFrom(type: string): TrackingCategory {
  const category = categoriesOfTypes.get(type);
  if (!category) {
    throw new Error('Wrong tracking type specified');
  }
  return category;
}

export function trackingTypesFrom(category: string): TrackingType[] {
  if (!isTrackingCategory(category)) {
    throw new Error('Wrong tracking category type specified');
  }
  return [...typesOfCategories[category]];
}

export const isTrackingCategory = (category: string): category is TrackingCategory => Object.hasOwn(typesOfCategories, category);
