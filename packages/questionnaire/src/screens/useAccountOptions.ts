import { useUserGroups, useUserMetaData } from '@kelvo/core/Account';

import { calculateQuestionnareCompletionScreenType } from '../flow/completionScreenType';

/** What the user's account decides about his questionnaires. */
export function useAccountOptions() {
  const userGroups = useUserMetaData((user) => user?.groups);
  const isOnboarding = !useUserMetaData((user) => user?.onboardingDoneOnDate);
  const { userInControlGroup, userInInterventionGroup, isRCTUser } = useUserGroups();
  return {
    userGroups: userGroups ?? undefined,
    isRCTUser,
    completionScreenType: calculateQuestionnareCompletionScreenType(isOnboarding, userInControlGroup, userInInterventionGroup),
  };
}
