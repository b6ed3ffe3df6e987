import { useFormatMessage } from '../../../../Language';
import { ScreenNames } from '../../../../Routes';
import { StatusOverlay } from '../../../../UI/overlays';
import { useStepNavigation } from '../../hooks/useStepNavigation';
import { StepScreen } from '../../signUp/components/StepScreen';
import { PhoneEntryFields } from '../components/PhoneEntryFields';
import { usePhoneEntry } from '../hooks/usePhoneEntry';

const ids = {
  continueButton: 'entry_screen_continue_button',
  moreButton: 'entry_screen_more_button',
  phoneTextInput: 'entry_screen_phone_input',
  countrySearchTextInput: 'entry_screen_country_search_input',
};

/** The user enters their new phone number. It takes effect only after they have entered the code that is sent to it. */
export function PhoneNumberEntryScreen() {
  const formatMessage = useFormatMessage();
  const { open, isStillHere } = useStepNavigation();
  const entry = usePhoneEntry();
  const next = formatMessage({ id: 'onboarding.2FA.phoneentry.greenbutton' });
  /** Also true when a code was already sent. Then no overlay hides the message, and `onSuccess` opens the next screen after a delay. */
  const hasFailed = entry.sendPhoneNumberError !== '';
  const goOn = () => {
    if (isStillHere()) {
      open(ScreenNames.PhoneNumberUpdateVerification, { formattedPhoneNumber: entry.formattedPhoneNumber });
    }
  };
  return (
    <>
      <StatusOverlay
        loading={entry.sendPhoneNumberLoading}
        message={formatMessage({ id: 'profile.changephonenumber.loading.verification.sms.title' })}
        description={formatMessage({ id: 'profile.changephonenumber.loading.verification.sms.text' })}
        success={entry.sendPhoneNumberSuccess}
        successMessage={formatMessage({ id: 'profile.changephonenumber.loadingsuccess.verification.sms.title' })}
        onSuccess={hasFailed ? goOn : undefined}
        onHidden={entry.sendPhoneNumberSuccess && !hasFailed ? goOn : undefined}
        forceCloseOverlay={hasFailed && !entry.sendPhoneNumberLoading}
      />
      <StepScreen
        subtitle={formatMessage({ id: 'profile.changephonenumber.header' })}
        title={formatMessage({ id: 'profile.changephonenumber.setnewnumber.title' })}
        buttonTitle={next}
        onPress={entry.onSubmitBtnPress}
        isDisabled={!entry.isValidPhoneNumber}
        testID={ids.continueButton}
        accessibilityLabel={next}
      >
        <PhoneEntryFields entry={entry} error={entry.sendPhoneNumberError} ids={ids} />
      </StepScreen>
    </>
  );
}
