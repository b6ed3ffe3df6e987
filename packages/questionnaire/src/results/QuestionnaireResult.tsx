import { parameterizedString } from '@kelvo/app-config/texts';
import { type QuestionnaireReport } from '@kelvo/core/Api';
import { useFormatMessage } from '@kelvo/core/Language';
import { Text } from '@kelvo/core/UI/text';

import { getLocalisedTrack } from './getLocalisedTrack';
import { MarkedText } from './MarkedText';
import { type ResultProps } from './model';
import { ReportPages } from './ReportPages';
import { ResultSymptomContainer } from './ResultSymptomContainer';
import { getQOLResult, getSSSResult } from './scoreBands';

const getScores = ({ scoreQOL = 0, scoreSSS = 0 }: QuestionnaireReport) => ({
  firstResult: getQOLResult(scoreQOL),
  secondResult: getSSSResult(scoreSSS),
});

const severities = {
  good: 'articles.questionnaire.result.textForPoint.goodNew',
  risky: 'articles.questionnaire.result.textForPoint.moderateNew',
  bad: 'articles.questionnaire.result.textForPoint.badNew',
} as const;

/** For an irritable bowel. */
export function QuestionnaireResult(props: ResultProps) {
  const { reports, track } = props.questionnaireResult;
  const formatMessage = useFormatMessage();
  const name = getLocalisedTrack(track, formatMessage);

  /** The symptoms against those of the report before. */
  const change = (index: number) => {
    const [previous = 0, current = 0] = [reports[index - 1]?.scoreSSS, reports[index]?.scoreSSS];
    const id = current < previous ? 'articles.questionnaire.result.improvedPoints' : 'articles.questionnaire.result.worsenedPoints';
    return parameterizedString(formatMessage({ id }), Math.abs(current - previous));
  };
  return (
    <ReportPages {...props} getScores={getScores} testID="questionnaire-result-scroll">
      {(report, index) => (
        <>
          <MarkedText>{parameterizedString(formatMessage({ id: severities[getScores(report).secondResult.result] }), name)}</MarkedText>
          {index === 0 ? (
            <>
              <MarkedText>
                {parameterizedString(formatMessage({ id: 'articles.questionnaire.result.calculatedYourAnswers' }), name, name)}
              </MarkedText>
              <ResultSymptomContainer track={track} currentResult={report} />
            </>
          ) : (
            <Text>{change(index)}</Text>
          )}
        </>
      )}
    </ReportPages>
  );
}
