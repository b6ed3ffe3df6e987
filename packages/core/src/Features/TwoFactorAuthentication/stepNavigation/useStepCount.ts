import { useUserGroups, useUserMetaData } from '../../../Account';
import { useFormatMessage } from '../../../Language';
import { useIsRefluxEdition } from '../signUp/model/edition';
import { type StepName, stepsOf } from '../signUp/model/signUpFlow';

/** The header's step count, such as "Step 2 | 7:". Only the steps of this user are counted. `undefined` for screens that are not a step. */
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
