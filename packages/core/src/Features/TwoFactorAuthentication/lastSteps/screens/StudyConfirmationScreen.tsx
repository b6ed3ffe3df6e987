/*
 * Asks study members to tick a checkbox before they may continue. The tick lives in
 * useStudyConfirmation and does no more than enable the button; pressing it goes directly to the
 * navigation, without sending the answer.
 */
import { useFormatMessage } from '../../../../Language';
import { CheckRow } from '../../../../UI/controls';
import { StepScreen } from '../../signUp/components/StepScreen';
import { useStepCount } from '../../stepNavigation';
import { useStudyConfirmationNavigation } from '../../stepNavigation/studySteps';
import { accessibilityLabels, testIds } from '../../testIds';
import { useStudyConfirmation } from '../hooks/useStudyConfirmation';

const ids = testIds.StudyConfirmationScreen;
const labels = accessibilityLabels.StudyConfirmationScreen;

export function StudyConfirmationScreen() {
  const formatMessage = useFormatMessage();
  // The state starts as false each time the screen is mounted, so a user who comes to a newly
  // mounted screen has to tick the box again.
  const { isInformedChecked, onInformedChange } = useStudyConfirmation();
  // The navigation is the only asynchronous work here, so its flag alone drives the loading state
  // of the button.
  const { onNext, isLoading } = useStudyConfirmationNavigation();
  return (
    <StepScreen
      hasBackButton
      step={useStepCount('StudyConfirmation')}
      subtitle={formatMessage({ id: 'onboarding.2FA.studyconfirmation.header.text' })}
      title={formatMessage({ id: 'onboarding.2FA.studyconfirmation.title' })}
      buttonTitle={formatMessage({ id: 'onboarding.2FA.studyconfirmation.greenbutton' })}
      onPress={onNext}
      isDisabled={!isInformedChecked}
      isLoading={isLoading}
      testID={ids.continueButton}
      accessibilityLabel={labels.continueButton}
    >
      <CheckRow
        isTextSilent
        text={formatMessage({ id: 'onboarding.2FA.studyconfirmation.checkbox' })}
        value={isInformedChecked}
        onValueChange={onInformedChange}
        testID={ids.informedCheckBox}
        accessibilityLabel={labels.informedCheckBox}
      />
    </StepScreen>
  );
}
