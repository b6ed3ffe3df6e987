/*
 * Builds the content of each report from its scores: a verdict on the symptoms, then either the
 * signs or a comparison. `ReportPages` passes in the selected report with its index, and the index
 * decides: the first report gets the introduction and its signs, a later one a sentence on the
 * change since the report before it. The texts are looked up by id and the localised name of the
 * track is put into them.
 */
import { parameterizedString } from '@kelvo/app-config/texts';
import { type QuestionnaireReport } from '@kelvo/core/Api';
import { useFormatMessage } from '@kelvo/core/Language';
import { Text } from '@kelvo/core/UI/text';

import { getLocalisedTrack } from './getLocalisedTrack';
import { MarkedText } from './MarkedText';
import { type ResultProps } from './model';
import { ReportPages } from './ReportPages';
import { ResultSymptomContainer } from './ResultSymptomContainer';
import { bandOf, getQOLResult, getSSSResult } from './scoreBands';

const getScores = ({ scoreQOL, scoreSSS }: QuestionnaireReport) => ({
  firstResult: bandOf(getQOLResult, scoreQOL),
  secondResult: bandOf(getSSSResult, scoreSSS),
});

/**
 * The keys are the values that `result` of a symptom band can take, so a new value there needs a
 * text here.
 */
const severities = {
  good: 'articles.questionnaire.result.textForPoint.goodNew',
  risky: 'articles.questionnaire.result.textForPoint.moderateNew',
  bad: 'articles.questionnaire.result.textForPoint.badNew',
} as const;

/** The results for irritable bowel syndrome. */
export function QuestionnaireResult(props: ResultProps) {
  const { reports, track } = props.questionnaireResult;
  const formatMessage = useFormatMessage();
  const name = getLocalisedTrack(track, formatMessage);

  const severity = (report: QuestionnaireReport) => {
    const { secondResult } = getScores(report);
    // Without a symptom score there is no band, and the verdict is left out.
    return secondResult && parameterizedString(formatMessage({ id: severities[secondResult.result] }), name);
  };
  /** A sentence that compares the symptom score with that of the previous report. */
  const change = (index: number) => {
    // Index 0 has no predecessor, so `previous` is undefined there.
    const [previous, current] = [reports[index - 1]?.scoreSSS, reports[index]?.scoreSSS];
    // The loose comparison covers null and undefined but lets a score of 0 through.
    if (previous == null || current == null) {
      return undefined;
    }
    if (current === previous) {
      return formatMessage({ id: 'articles.questionnaire.result.unchanged' });
    }
    // A lower symptom score is better: from 300 to 250 gives the "improved" text with 50 points,
    // and from 250 to 300 the "worsened" text, also with 50, because the direction is in the text
    // and not in the sign.
    const id = current < previous ? 'articles.questionnaire.result.improvedPoints' : 'articles.questionnaire.result.worsenedPoints';
    return formatMessage({ id }, { points: Math.abs(current - previous) });
  };
  return (
    <ReportPages {...props} getScores={getScores} testID="questionnaire-result-scroll">
      {(report, index) => {
        const [verdict, changed] = [severity(report), change(index)];
        return (
          <>
            {verdict && <MarkedText>{verdict}</MarkedText>}
            {index === 0 ? (
              <>
                <MarkedText>
                  {parameterizedString(formatMessage({ id: 'articles.questionnaire.result.calculatedYourAnswers' }), name, name)}
                </MarkedText>
                <ResultSymptomContainer track={track} currentResult={report} />
              </>
            ) : (
              changed && <Text>{changed}</Text>
            )}
          </>
        );
      }}
    </ReportPages>
  );
}
