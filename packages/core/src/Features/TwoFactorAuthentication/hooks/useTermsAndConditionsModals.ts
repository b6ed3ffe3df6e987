import { privacyPolicyVersion, termsOfUseVersion } from '@kelvo/app-config/constants';
import { useEffect } from 'react';

import { useUserMetaData } from '../../../Account';
import { ScreenNames } from '../../../Routes';
import { useStepNavigation } from './useStepNavigation';

/** For the home screens. Asks the user for consent again if they accepted other versions of the documents than the current ones. */
export function useTermsAndConditionsModals(): void {
  const { open } = useStepNavigation();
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
    // On the first render of a home screen, the navigator that opens the modal is not ready yet.
    const timer = setTimeout(() => open(ScreenNames.PoliciesUpdateModal, changed), 0);
    return () => clearTimeout(timer);
  }, [hasEmail, privacy, terms, open]);
}
