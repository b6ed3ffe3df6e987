import { getTheme } from '@kelvo/theme';

import { LearnMore, SeeDoctor } from '../../../Images/SymptomCheck';
import { useFormatMessage } from '../../../Language';
import { ArticleButton } from '../../../UI/buttons';
import { CheckPage } from './CheckPage';

/** The advice for a user with an alarm symptom. Also shown when the report could not be sent. */
export const adviceTexts = ['articles.program.riskChecker.yourSymptomsSevere', 'articles.program.riskChecker.emergency'] as const;

/** Shown after every report, because each of the listed symptoms needs a doctor. */
export function SymptomDisclaimer({ onUnderstood, onReassess }: { onUnderstood: () => void; onReassess: () => void }) {
  const formatMessage = useFormatMessage();
  const { carrotRed, dusk } = getTheme().colors;
  return (
    <CheckPage
      picture={SeeDoctor}
      title={formatMessage({ id: 'articles.program.riskChecker.visitExpert' })}
      titleColor={carrotRed}
      text={adviceTexts.map((id) => formatMessage({ id }).trim()).join('\n\n')}
      buttons={
        <>
          <ArticleButton
            testID="symptom_check_understood"
            color={dusk}
            text={formatMessage({ id: '_common.understood' })}
            onPress={onUnderstood}
          />
          <ArticleButton
            testID="symptom_check_reassess"
            type="flat"
            color={carrotRed}
            text={formatMessage({ id: 'articles.program.riskChecker.reassess' })}
            onPress={onReassess}
          />
        </>
      }
    />
  );
}

export function SymptomLearnMore({ onSeeRelated, onClose }: { onSeeRelated: () => void; onClose: () => void }) {
  const formatMessage = useFormatMessage();
  return (
    <CheckPage
      picture={LearnMore}
      title={formatMessage({ id: 'articles.program.riskChecker.learnMoreTitle' })}
      text={formatMessage({ id: 'articles.program.riskChecker.learnMoreDescription' })}
      buttons={
        <>
          <ArticleButton
            testID="symptom_check_articles"
            text={formatMessage({ id: 'articles.program.riskChecker.seeRelated' })}
            onPress={onSeeRelated}
          />
          <ArticleButton type="flat" text={formatMessage({ id: '_common.maybeLater' })} onPress={onClose} />
        </>
      }
    />
  );
}

/** The first page for a user who has reported symptoms before. */
export function SymptomReturning({ onLearn, onReassess }: { onLearn: () => void; onReassess: () => void }) {
  const formatMessage = useFormatMessage();
  return (
    <CheckPage
      title={formatMessage({ id: 'articles.program.riskChecker.returningTitle' })}
      text={(['articles.program.riskChecker.returningDescription', 'articles.program.riskChecker.emergency'] as const)
        .map((id) => formatMessage({ id }))
        .join('\n\n')}
      buttons={
        <>
          <ArticleButton
            testID="symptom_check_articles"
            text={formatMessage({ id: 'articles.program.riskChecker.learnSymptoms' })}
            onPress={onLearn}
          />
          <ArticleButton
            testID="symptom_check_reassess"
            type="flat"
            text={formatMessage({ id: 'articles.program.riskChecker.updateSymptoms' })}
            onPress={onReassess}
          />
        </>
      }
    />
  );
}
