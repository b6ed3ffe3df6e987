/** The current versions of the documents. A user who has accepted another version is asked again. */
export const privacyPolicyVersion = 725;
export const termsOfUseVersion = 4;

export const ServingSizeUnits = {
  GRAMS: 'g',
  MILLILITRES: 'ml',
  CUPS: 'cups',
  SLICES: 'slices',
  TABLESPOONS: 'tbsp',
  TEASPOONS: 'tsp',
} as const;

export const QuestionnaireTracks = {
  QUESTIONNAIRE_TRACK_IBD: 'IBD',
  QUESTIONNAIRE_TRACK_IBS: 'IBS',
  QUESTIONNAIRE_TRACK_GERD: 'GERD',
  QUESTIONNAIRE_TRACK_HB: 'HB',
} as const;

/** Names of the scores on the questionnaires' charts. */
export const xAxisValues = { IBS_SSS: 'IBS-SSS', GAD_7: 'GAD-7', PHQ_9: 'PHQ-9', FACIT_F: 'FACIT-F', SIBDQ: 'SIBDQ' } as const;

export const userType = { normal: 'normal', study: 'study' } as const;

export const TimeBasedModals = {
  program_end_reminder: 'program_end_reminder',
  progress_reminder: 'progress_reminder',
  week_unlocked: 'week_unlocked',
  t0_questionnaire_reminder: 't0_questionnaire_reminder',
  t1_questionnaire_reminder: 't1_questionnaire_reminder',
  t2_questionnaire_reminder: 't2_questionnaire_reminder',
  t3_questionnaire_reminder: 't3_questionnaire_reminder',
  phase0_completed: 'phase0_completed',
} as const;

/** A user belongs to one of these groups if the name of any of the user's groups ends with this text. */
export const STUDY_GROUP = 'study';
export const CONTROL_GROUP = 'control_group';

/** Everyday foods that a search shows first. */
export const highPriorityFoodItemIds = [
  3097, 3093, 3039, 3005, 3140, 3096, 3272, 3186, 3739, 3275, 3722, 3046, 3206, 2997, 3137, 5504, 3044, 3132, 3222, 3705, 3006, 3176, 3013,
  3008, 3155, 3003, 3102, 3196, 3144, 3018, 5575, 3202, 3730, 5542, 3012, 2992, 3083, 3041, 3208, 3080, 3133, 3078, 3147, 3094, 3135, 3091,
  3052, 3590, 3588, 3027, 3082,
];

/** Users who finished the sign-up before this day and never chose a language see the app in their device's language. */
export const ENGLISH_VERSION_END_DATE = '2021-03-09';

export const ENGLISH_HEALTH_DATA_FILE_NAME = 'Kelvo_Data_Export';
export const GERMAN_HEALTH_DATA_FILE_NAME = 'Kelvo_Datenexport';
