/** The end-to-end tests find the controls by these ids. */
export const testIds = {
  RecipeDetailsScreen: {
    trackingButton: 'recipeDetailsScreen_trackingButton',
    retryButton: 'recipeDetailsScreen_errorRetryButton',
  },
  RecipeModals: {
    beforeT0QuestionnaireSelect: 'recipeModals_beforeT0Questionnaire_select',
    beforeT0QuestionnaireDismiss: 'recipeModals_beforeT0Questionnaire_dismiss',
    afterT0Questionnaire: 'recipeModals_afterT0Questionnaire',
    postFlareUpPersonalization: 'recipeModals_postFlareUpPersonalization',
    flareUpPersonalization: 'recipeModals_flareUpPersonalization',
    filterReminder: 'recipeModals_filterReminder',
  },
} as const;
