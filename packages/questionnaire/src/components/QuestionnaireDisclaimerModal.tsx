import { hasRoomForPicture } from '@kelvo/app-config/constants';
import { type ExpressionOutcome } from '@kelvo/core/Api';
import { DisclaimerSvg } from '@kelvo/core/Images/Questionnaire';
import { useFormatMessage } from '@kelvo/core/Language';
import { TemplateButton } from '@kelvo/core/UI/buttons';
import { Layer, ModalCard } from '@kelvo/core/UI/modals';
import { getTheme } from '@kelvo/theme';

const noPicture = () => null;

/** A note that the user must read before they continue: only its button closes it. */
export function QuestionnaireDisclaimerModal({ outcome, onDismiss }: { outcome: ExpressionOutcome | undefined; onDismiss: () => void }) {
  const formatMessage = useFormatMessage();
  const { orangeRed } = getTheme().colors;
  // Without `label`, a screen reader reads the whole note when it opens.
  return (
    <Layer isVisible={outcome !== undefined}>
      <ModalCard
        svg={hasRoomForPicture() ? DisclaimerSvg : noPicture} // on a small screen the picture would push the end of the text out of sight
        title={formatMessage({ id: 'questionnaires.v3.disclaimer.title' })}
        text={outcome?.text ?? ''}
        accent={orangeRed}
        isInLayer
      >
        <TemplateButton
          title={formatMessage({ id: 'questionnaires.v3.disclaimer.redbutton' })}
          testID="disclaimer-ok-button"
          accessibilityLabel={formatMessage({ id: '_common.OK' })}
          style={{ backgroundColor: orangeRed }}
          onPress={onDismiss}
        />
      </ModalCard>
    </Layer>
  );
}
