/*
 * Shows the title, icon and text of the selected program and leads on to the next step, or to more
 * information through the second button. The program is looked up by the type in the shared
 * metadata. Continuing with "IBS" also clears a stored subtype, which affects the screens that
 * follow.
 */
import { getTheme } from '@kelvo/theme';

import { useTwoFactorAuthContext } from '../../../../Account';
import { useFormatMessage } from '../../../../Language';
import { TemplateTextButton } from '../../../../UI/buttons';
import { ColorText } from '../../../../UI/markup';
import { useInstructionsOfUseNavigation, useStepCount } from '../../stepNavigation';
import { accessibilityLabels, testIds } from '../../testIds';
import { StepScreen } from '../components/StepScreen';
import { useProgramSelection } from '../hooks/useProgramSelection';

const ids = testIds.InstructionsOfUseScreen;
const labels = accessibilityLabels.InstructionsOfUseScreen;

/** Presents the selected program as a medical device. */
export function InstructionsOfUseScreen() {
  const formatMessage = useFormatMessage();
  const { userMetaData, deleteSubtype } = useTwoFactorAuthContext();
  const { selectedProgram, getProgramIcon } = useProgramSelection();
  const { onNext, onInfo } = useInstructionsOfUseNavigation();
  const { colors, fonts } = getTheme();
  // May be `undefined`, so each use below has to allow for it; the screen then renders without
  // title and text.
  const program = selectedProgram(userMetaData?.programType);
  // Shared by both text styles, so that plain and highlighted words keep the same size and line
  // height.
  const text = { fontSize: 16, lineHeight: 24, letterSpacing: 0 };
  return (
    <StepScreen
      step={useStepCount('InstructionsOfUse')}
      subtitle={formatMessage({ id: 'onboarding.2FA.programselection.header.text' })}
      title={program?.instructionsOfUseTitle}
      icon={getProgramIcon(program?.id)}
      buttonTitle={formatMessage({ id: 'onboarding.2FA.IBS.IoU.greenbutton' })}
      onPress={() => {
        // "IBS" skips the subtype selection, so nothing later in the flow would replace an old
        // value. After a change from "IBD", a leftover "IBD:CD" would still reach the questions of
        // the contradiction check. Other programs overwrite the subtype in their own step.
        if (program?.id === 'IBS') {
          deleteSubtype(); // a subtype from an earlier selection may be left
        }
        onNext();
      }}
      testID={ids.continueButton}
      accessibilityLabel={labels.continueButton}
      renderExtraBottom={() => (
        <TemplateTextButton
          title={formatMessage({ id: 'onboarding.2FA.IBS.IoU.whitebutton' })}
          onPress={onInfo}
          testID={ids.loginButton}
          accessibilityLabel={labels.loginButton}
        />
      )}
    >
      <ColorText
        regularTextStyle={{ ...text, fontFamily: fonts.regular, color: colors.black }}
        coloredTextStyle={{ ...text, fontFamily: fonts.semibold }}
      >
        {program?.instructionsOfUseText}
      </ColorText>
    </StepScreen>
  );
}
