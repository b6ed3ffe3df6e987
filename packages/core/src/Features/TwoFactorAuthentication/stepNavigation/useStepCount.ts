import { useUserGroups, useUserMetaData } from '../../../Account';
import { useFormatMessage } from '../../../Language';
import { useIsRefluxEdition } from '../signUp/model/edition';
import { type StepName, stepsOf } from '../signUp/model/signUpFlow';

/** How far the sign-up has come, of the steps that this user takes. Nothing for pages that are none. */
export function useStepCount(screen: StepName): string | undefined {
  const formatMessage = useFormatMessage();
  const programType = useUserMetaData((user) => user?.programType);
  const userType = useUserMetaData((user) => user?.type);
  const { isRCTUser, userInPilotStudy } = useUserGroups();
  const isHBApp = useIsRefluxEdition();
  const steps = stepsOf({ programType, userType, isRCTUser, userInPilotStudy, isHBApp });
  const step = steps.indexOf(screen) + 1;
  return step > 0 ? formatMessage({ id: 'onboarding.2FA.header.count' }, { step, total: steps.length }) : undefined;
}
