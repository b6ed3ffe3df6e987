/**
 * Maps short keys to the questionnaire's route names. Declared as const, so the values keep their
 * literal types and a mistyped key fails to compile.
 */
export const QuestionnaireScreenNames = {
  MainIntro: 'Questionnaire/MainIntro',
  SectionsOverview: 'Questionnaire/SectionsOverview',
  SectionIntro: 'Questionnaire/SectionIntro',
  Questions: 'Questionnaire/Questions',
  SectionOutro: 'Questionnaire/SectionOutro',
  Completion: 'Questionnaire/Completion',
  Coupon: 'Questionnaire/Coupon',
  Results: 'Questionnaire/Results',
  QuestionnairePdfReport: 'QuestionnairePdfReport',
  ProgressOverview: 'Questionnaire/ProgressOverview',
} as const;
