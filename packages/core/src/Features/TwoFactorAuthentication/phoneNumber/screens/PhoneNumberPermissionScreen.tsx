import { useFormatMessage } from '../../../../Language';
import { ScreenNames } from '../../../../Routes';
import { InfoBlock } from '../../../../UI/forms';
import { useStepNavigation } from '../../hooks/useStepNavigation';
import { StepScreen } from '../../signUp/components/StepScreen';

/** Asks the user to confirm that they want to change their phone number. */
export function PhoneNumberPermissionScreen() {
  const formatMessage = useFormatMessage();
  const { open } = useStepNavigation();
  const change = formatMessage({ id: 'profile.changephonenumber.newnumber.confirmation.greenbutton' });
  return (
    <StepScreen
      subtitle={formatMessage({ id: 'profile.changephonenumber.header' })}
      title={formatMessage({ id: 'profile.changephonenumber.newnumber.confirmation.title' })}
      buttonTitle={change}
      onPress={() => open(ScreenNames.PhoneNumberUpdateEntry)}
      testID="phone_number_update_entry_screen_continue_button"
      accessibilityLabel={change}
    >
      <InfoBlock title={formatMessage({ id: 'profile.changephonenumber.newnumber.confirmation.infotext' })} />
    </StepScreen>
  );
}
