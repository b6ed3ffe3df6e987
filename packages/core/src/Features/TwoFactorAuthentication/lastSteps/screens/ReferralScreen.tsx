/*
 * Shows the optional question about the marketing channel as a dropdown within the shared step
 * layout. useReferral supplies the options, the choice and the submit handler, and calls the
 * navigation's onNext when the answer is stored or the question is skipped. A failed request shows
 * a note and leaves the user on the screen.
 */
import { StyleSheet, View } from 'react-native';

import { useFormatMessage } from '../../../../Language';
import { Dropdown } from '../../../../UI/forms';
import { ErrorNote } from '../../components/ErrorNote';
import { StepScreen } from '../../signUp/components/StepScreen';
import { useStepCount } from '../../stepNavigation';
import { useReferralNavigation } from '../../stepNavigation/studySteps';
import { accessibilityLabels, testIds } from '../../testIds';
import { useReferral } from '../hooks/useReferral';

const ids = testIds.ReferralScreen;
const labels = accessibilityLabels.ReferralScreen;

/**
 * The button is not disabled while nothing is chosen, because an empty choice is a permitted
 * answer and moves on without a request.
 */
export function ReferralScreen() {
  const formatMessage = useFormatMessage();
  // When the question is skipped, this flag is the only one that shows loading, since no mutation
  // runs. When an answer is sent, it takes over after sendMarketingChannelLoading has ended.
  const { onNext, isLoading } = useReferralNavigation();
  // onNext is passed in here and must not also be called by the button, or the step would be
  // completed twice.
  const referral = useReferral({ onSuccess: onNext });
  return (
    <StepScreen
      hasBackButton
      step={useStepCount('Referral')}
      subtitle={formatMessage({ id: 'onboarding.2FA.DIGA.referralcheck.header.text' })}
      title={formatMessage({ id: 'onboarding.2FA.DIGA.referralcheck.title' })}
      buttonTitle={formatMessage({ id: 'onboarding.2FA.DIGA.referralcheck.greenbutton' })}
      onPress={referral.onSubmitBtnPress}
      isLoading={referral.sendMarketingChannelLoading || isLoading}
      testID={ids.continueButton}
      accessibilityLabel={labels.continueButton}
    >
      {referral.sendMarketingChannelError && <ErrorNote text={formatMessage({ id: 'onboarding.2FA.DIGA.referralcheck.error.server' })} />}
      <View style={styles.menu}>
        <Dropdown
          value={referral.marketingChannel}
          placeholder={formatMessage({ id: 'onboarding.2FA.DIGA.referralcheck.dropdown.default' })}
          options={referral.marketingDropdownOptions}
          onChange={referral.onMarketingChannelChange}
          testID={ids.dropdown}
          accessibilityLabel={labels.dropdown}
          optionTestID={ids.dropdownOption}
          optionAccessibilityLabel={labels.dropdownOption}
        />
      </View>
    </StepScreen>
  );
}

/** The open list needs the room below its field. */
const styles = StyleSheet.create({ menu: { minHeight: 450 } });
