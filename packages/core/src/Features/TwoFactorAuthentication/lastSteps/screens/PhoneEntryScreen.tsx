/*
 * Collects a phone number and sends it before the sign-up moves on. usePhoneEntry holds the
 * number, its validity and the state of the request, while the navigation hook supplies onNext as
 * the success callback and its own loading flag. The screen connects both to the shared step
 * layout and the phone input, and keeps no state itself.
 */
import { getTheme } from '@kelvo/theme';

import { useFormatMessage } from '../../../../Language';
import { TemplateTextButton } from '../../../../UI/buttons';
import { InfoBlock } from '../../../../UI/forms';
import { PhoneNumberInput } from '../../../../UI/phone';
import { ErrorNote } from '../../components/ErrorNote';
import { StepScreen } from '../../signUp/components/StepScreen';
import { usePhoneEntryNavigation } from '../../stepNavigation/studySteps';
import { accessibilityLabels, testIds } from '../../testIds';
import { usePhoneEntry } from '../hooks/usePhoneEntry';
import { usePhoneStepCount } from '../hooks/usePhoneStepCount';

/**
 * Test ids and accessibility labels are looked up under the same screen key. An element uses the
 * same property name in both, so a new control needs an entry in each.
 */
const ids = testIds.PhoneEntryScreen;
const labels = accessibilityLabels.PhoneEntryScreen;

export function PhoneEntryScreen() {
  const formatMessage = useFormatMessage();
  const { spacing } = getTheme();
  // Two waits follow one another here: sending the number, then moving to the next step. The
  // button shows loading during either one, so it does not become active again between them.
  const { onNext, isLoading } = usePhoneEntryNavigation();
  // onNext is handed over as a callback and not called by the button, because pressing the button
  // only starts the submission. A number that is not valid keeps the button disabled.
  const entry = usePhoneEntry({ onSuccess: onNext });
  // The error of the request is text, and the empty string means that there is none, so the note
  // is shown by comparing with ''. The step count is a hook called within the JSX, which is why
  // nothing may return before this point.
  return (
    <StepScreen
      hasBackButton
      step={usePhoneStepCount('phoneentry')}
      subtitle={formatMessage({ id: 'onboarding.2FA.phoneentry.header.text' })}
      title={formatMessage({ id: 'onboarding.2FA.phoneentry.title' })}
      buttonTitle={formatMessage({ id: 'onboarding.2FA.phoneentry.greenbutton' })}
      onPress={entry.onSubmitBtnPress}
      isDisabled={!entry.isValidPhoneNumber}
      isLoading={entry.sendPhoneNumberLoading || isLoading}
      testID={ids.continueButton}
      accessibilityLabel={labels.continueButton}
    >
      {entry.sendPhoneNumberError !== '' && <ErrorNote text={entry.sendPhoneNumberError} />}
      <PhoneNumberInput
        forwardedRef={entry.phoneInputRef}
        value={entry.phoneNumber}
        onChangeText={entry.onPhoneNumberChange}
        isValid={entry.isValidPhoneNumber}
        notValidErrorMessage={formatMessage({ id: 'onboarding.2FA.phoneentry.error.invalidnumber' })}
        placeholder={formatMessage({ id: 'onboarding.2FA.phoneentry.phonenumberfield' })}
        countrySearchPlaceholder={formatMessage({ id: 'onboarding.2FA.phoneentry.Prefix.search' })}
        textInputTestID={ids.phoneTextInput}
        textInputAccessibilityLabel={labels.phoneTextInput}
        filterTestID={ids.countrySearchTextInput}
        filterAccessibilityLabel={labels.countrySearchTextInput}
      />
      <InfoBlock title={formatMessage({ id: 'onboarding.2FA.phoneentry.Infobox' })} style={{ marginTop: spacing.md }} />
      <TemplateTextButton
        title={formatMessage({ id: 'onboarding.2FA.phoneentry.moreinfo' })}
        onPress={entry.onMoreBtnPress}
        underline={false}
        alignItems="flex-end"
        testID={ids.moreButton}
        accessibilityLabel={labels.moreButton}
      />
    </StepScreen>
  );
}
