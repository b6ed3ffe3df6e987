/*
 * Fills the shared report pages with two scores and up to two explanations. `ReportPages` selects
 * the report, then calls `getScores` for the numbers and the child function for the text below
 * them, so no state is kept here.
 */
import { type QuestionnaireReport } from '@kelvo/core/Api';
import { type MessageId, useFormatMessage } from '@kelvo/core/Language';
import { Text } from '@kelvo/core/UI/text';
import { StyleSheet, View } from 'react-native';

import { type ResultProps } from './model';
import { ReportPages } from './ReportPages';
import { bandOf, getQOLResultHB, getSODAResult } from './scoreBands';

/**
 * The first result is quality of life and the second is symptoms, the order that `TwoScores`
 * fixes.
 */
const getScores = ({ scoreQOLRAD, scoreSODA }: QuestionnaireReport) => ({
  firstResult: bandOf(getQOLResultHB, scoreQOLRAD),
  secondResult: bandOf(getSODAResult, scoreSODA),
});

/**
 * A missing or empty text draws nothing, so its heading can't stand alone.
 */
function Explanation({ title, text }: { title: MessageId; text?: string }) {
  const formatMessage = useFormatMessage();
  return text ? (
    <View>
      <Text type="header4" accessibilityRole="header" style={styles.heading}>
        {formatMessage({ id: title })}
      </Text>
      <Text>{text}</Text>
    </View>
  ) : null;
}

export const HBQuestionnaireResult = (props: ResultProps) => (
  <ReportPages {...props} getScores={getScores}>
    {({ textSODA, textQOLRAD }) => (
      <>
        <Explanation title="articles.questionnaire.result.symptom.header" text={textSODA} />
        <Explanation title="articles.questionnaire.result.quality.of.life.header" text={textQOLRAD} />
      </>
    )}
  </ReportPages>
);

const styles = StyleSheet.create({ heading: { marginBottom: 8 } });
