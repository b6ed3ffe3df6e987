import { useFormatMessage } from '../../../../Language';
import { StepScreen } from '../../signUp/components/StepScreen';
import { useStepCount } from '../../stepNavigation';
import { usePhoneEntryNavigation } from '../../stepNavigation/studySteps';
import { accessibilityLabels, testIds } from '../../testIds';
import { PhoneEntryFields } from '../components/PhoneEntryFields';
import { usePhoneEntry } from '../hooks/usePhoneEntry';

const ids = testIds.PhoneEntryScreen;
const labels = accessibilityLabels.PhoneEntryScreen;

export function PhoneEntryScreen() {
  const formatMessage = useFormatMessage();
  const { onNext, isLoading } = usePhoneEntryNavigation();
  const entry = usePhoneEntry({ onSuccess: onNext });
  return (
    <StepScreen
      hasBackButton
      step={useStepCount('PhoneEntry')}
      subtitle={formatMessage({ id: 'onboarding.2FA.phoneentry.header.text' })}
      title={formatMessage({ id: 'onboarding.2FA.phoneentry.title' })}
      buttonTitle={formatMessage({ id: 'onboarding.2FA.phoneentry.greenbutton' })}
      onPress={entry.onSubmitBtnPress}
      isDisabled={!entry.isValidPhoneNumber}
      isLoading={entry.sendPhoneNumberLoading || isLoading}
      testID={ids.continueButton}
      accessibilityLabel={labels.continueButton}
    >
      <PhoneEntryFields entry={entry} error={entry.sendPhoneNumberError} ids={ids} labels={labels} />
    </StepScreen>
  );
}
