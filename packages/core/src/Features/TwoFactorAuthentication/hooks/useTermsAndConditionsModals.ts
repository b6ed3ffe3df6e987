import { privacyPolicyVersion, termsOfUseVersion } from '@kelvo/app-config/constants';
import { useEffect } from 'react';

import { useUserMetaData } from '../../../Account';
import { ScreenNames } from '../../../Routes';
import { useSteps } from './useSteps';

/** For the home screens: who accepted other versions of the documents than today's is asked again. */
export function useTermsAndConditionsModals(): void {
  const { open } = useSteps();
  const hasEmail = useUserMetaData((user) => Boolean(user?.email));
  const privacy = useUserMetaData((user) => user?.acceptedPrivacyVersion);
  const terms = useUserMetaData((user) => user?.acceptedTermsOfUseVersion);
  useEffect(() => {
    const changed = {
      ...(privacy !== privacyPolicyVersion && { updatePrivacyPolicy: true }),
      ...(terms !== termsOfUseVersion && { updateTermsOfUse: true }),
    };
    if (!hasEmail || Object.keys(changed).length === 0) {
      return undefined;
    }
    // When a home screen is first drawn, the stack that the question opens in is still being put together.
    const timer = setTimeout(() => open(ScreenNames.PoliciesUpdateModal, changed), 0);
    return () => clearTimeout(timer);
  }, [hasEmail, privacy, terms, open]);
}
