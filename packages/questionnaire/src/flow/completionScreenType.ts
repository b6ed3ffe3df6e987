/** Who takes part in the study gets a voucher, and not everybody gets results. */
export type CompletionScreenType =
  | 'results-default'
  | 'results-intervention-group'
  | 'no-results-default'
  | 'no-results-intervention-group';

export function calculateQuestionnareCompletionScreenType(
  isOnboarding: boolean,
  isInControlGroup: boolean,
  isInInterventionGroup: boolean,
): CompletionScreenType {
  if (isInInterventionGroup) {
    return isOnboarding ? 'no-results-intervention-group' : 'results-intervention-group';
  }
  return isInControlGroup ? 'no-results-default' : 'results-default';
}
