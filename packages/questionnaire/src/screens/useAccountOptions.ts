import { useUserGroups, useUserMetaData } from '@kelvo/core/Account';

import { calculateQuestionnareCompletionScreenType } from '../flow/completionScreenType';

/** The options of a questionnaire that depend on the user's account. */
export function useAccountOptions() {
  const userGroups = useUserMetaData((user) => user?.groups);
  const isOnboarding = !useUserMetaData((user) => user?.onboardingDoneOnDate);
  const { hasShamApp, userInInterventionGroup, isRCTUser } = useUserGroups();
  return {
    userGroups: userGroups ?? undefined,
    isRCTUser,
    completionScreenType: calculateQuestionnareCompletionScreenType(isOnboarding, hasShamApp, userInInterventionGroup),
  };
}
