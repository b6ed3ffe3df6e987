import { useUserGroups } from '../../../../Account';
import { useFormatMessage } from '../../../../Language';

/** Study members have one step more than those of a pilot study. Others come here from the profile, where nothing is counted. */
export function usePhoneStepCount(screen: 'phoneentry' | 'phoneverification'): string | undefined {
  const formatMessage = useFormatMessage();
  const { isRCTUser, userInPilotStudy } = useUserGroups();
  if (isRCTUser) {
    return formatMessage({ id: `onboarding.2FA.${screen}.header.count.IBS.RCT` });
  }
  return userInPilotStudy ? formatMessage({ id: `onboarding.2FA.${screen}.header.count.IBD.HB.Anwender` }) : undefined;
}
