/*
 * Asks for consent to technical tracking and then leaves the part of sign-up that is the same for
 * all users. The button runs handleOnContinue from the consent hook, and its success callback
 * starts the navigation's onNext, which does server work of its own before a screen opens.
 */
import { getTheme } from '@kelvo/theme';

import { useFormatMessage } from '../../../../Language';
import { CheckRow } from '../../../../UI/controls';
import { InfoBlock } from '../../../../UI/forms';
import { useTechnicalTrackingConsentNavigation, useStepCount } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { StepScreen } from '../components/StepScreen';
import { useTechnicalTrackingConsent } from '../hooks/useTechnicalTrackingConsent';

const ids = testIds.TechnicalTrackingConsentScreen;
const labels = accessibilityLabels.TechnicalTrackingConsentScreen;

export function TechnicalTrackingConsentScreen() {
  const formatMessage = useFormatMessage();
  const { onNext, isLoading } = useTechnicalTrackingConsentNavigation();
  // The navigation hook comes first because its onNext is the success callback here. onNext may
  // save the chosen disease, then loads the account and picks the next step from it, so the button
  // shows loading for either hook's work.
  const consent = useTechnicalTrackingConsent({ onSuccess: onNext });
  return (
    <StepScreen
      step={useStepCount('TechnicalTrackingConsent')}
      subtitle={formatMessage({ id: 'onboarding.2FA.allowdatausage.header.text' })}
      title={formatMessage({ id: 'onboarding.2FA.allowdatausage.title' })}
      buttonTitle={formatMessage({ id: 'onboarding.2FA.IBSeligibilitycheck.greenbutton' })}
      onPress={consent.handleOnContinue}
      isLoading={consent.trackingConsentLoading || isLoading}
      testID={ids.continueButton}
      accessibilityLabel={labels.continueButton}
    >
      <InfoBlock title={formatMessage({ id: 'Onboarding.2FA.allowdatausage.infobox' })} style={{ marginBottom: getTheme().spacing.sm }} />
      <CheckRow
        isTextSilent
        text={formatMessage({ id: 'onboarding.2FA.allowdatausage.checkbox' })}
        linkEvents={[consent.handleLinkPressed]}
        value={consent.trackingConsentAccepted}
        onValueChange={consent.setTrackingConsentAccepted}
        testID={ids.checkBox}
        accessibilityLabel={labels.checkBox}
      />
    </StepScreen>
  );
}
