/** Decides on the texts of the last page and on whether the user gets results. Study participants also read about their voucher there. */
export type CompletionScreenType =
  | 'results-default'
  | 'results-intervention-group'
  | 'no-results-default'
  | 'no-results-intervention-group';

export function calculateQuestionnareCompletionScreenType(
  isOnboarding: boolean,
  hasShamApp: boolean,
  isInInterventionGroup: boolean,
): CompletionScreenType {
  if (isInInterventionGroup) {
    return isOnboarding ? 'no-results-intervention-group' : 'results-intervention-group';
  }
  return hasShamApp ? 'no-results-default' : 'results-default';
}
