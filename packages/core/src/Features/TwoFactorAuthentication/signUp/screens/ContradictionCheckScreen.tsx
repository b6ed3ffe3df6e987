/*
 * Lists the conditions of the user's program as checkboxes and records that the user is eligible.
 * Program and subtype come from the shared metadata, the questions from `useProgramSelection`, and
 * the ticks and the button's state from `useContradictionCheck`. The "diagnosis" box comes first
 * in effect: the others stay disabled until it is ticked.
 */
import { fireEvent } from '@kelvo/analytics';
import { getTheme } from '@kelvo/theme';
import { View } from 'react-native';

import { useTwoFactorAuthContext } from '../../../../Account';
import { useFormatMessage } from '../../../../Language';
import { CheckRow } from '../../../../UI/controls';
import { InfoBlock } from '../../../../UI/forms';
import { useContradictionCheckNavigation, useStepCount } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { StepScreen } from '../components/StepScreen';
import { useContradictionCheck } from '../hooks/useContradictionCheck';
import { useProgramSelection } from '../hooks/useProgramSelection';

const ids = testIds.ContradictionCheckScreen;
const labels = accessibilityLabels.ContradictionCheckScreen;

/** The user confirms that they meet the conditions of their program, because a medical device may be used only as intended. */
export function ContradictionCheckScreen() {
  const formatMessage = useFormatMessage();
  const { userMetaData, updateUserMetaData } = useTwoFactorAuthContext();
  const { programType, diseaseSubType } = userMetaData ?? {};
  const { contradictionCheckOptions, getProgramInfo } = useProgramSelection();
  // A box may have no value yet, in which case its row shows it as not ticked. `toggleCheckbox`
  // gets just the id, not the new value that the row reports.
  const { buttonDisabled, diagnosisCheckbox, getCheckboxValues, toggleCheckbox } = useContradictionCheck(programType);
  const { onNext } = useContradictionCheckNavigation();
  const { colors, spacing } = getTheme();
  // Without a program and a subtype there is nothing to ask, so the list stays empty. Do not add
  // an early return here: `useStepCount` below is a hook and must run on each render.
  const questions = programType || diseaseSubType ? contradictionCheckOptions(diseaseSubType, programType) : [];
  return (
    <StepScreen
      step={useStepCount('ContradictionCheck')}
      subtitle={formatMessage({ id: 'onboarding.2FA.IBSeligibilitycheck.header' })}
      title={formatMessage({ id: 'onboarding.2FA.IBSeligibilitycheck.title' })}
      buttonTitle={formatMessage({ id: 'onboarding.2FA.IBSeligibilitycheck.greenbutton' })}
      onPress={() => {
        void fireEvent({ name: 'eligibility_confirmed' });
        // The answers are not checked again here; `isDisabled` is what holds back an incomplete
        // check. The result is written before `onNext` leaves the screen.
        updateUserMetaData({ eligible: true });
        onNext();
      }}
      isDisabled={buttonDisabled}
      testID={ids.continueButton}
      accessibilityLabel={labels.continueButton}
    >
      {questions.map(
        ({ id, info }) =>
          info && (
            <View key={id} style={id !== 'pregnancy' && { borderBottomWidth: 1, borderBottomColor: colors.lightGrey }}>
              <CheckRow
                text={info}
                value={getCheckboxValues({ id }) ?? false}
                onValueChange={() => toggleCheckbox({ id })}
                disabled={id !== 'diagnosis' && !diagnosisCheckbox}
                testID={ids.checkBox(id)}
                accessibilityLabel={labels.checkBox(id)}
              />
            </View>
          ),
      )}
      <InfoBlock title={getProgramInfo(programType)} showIcon={Boolean(programType)} style={{ marginTop: spacing.sm }} />
    </StepScreen>
  );
}
