/*
 * Shows the scores of a single report as one chart with a bar for each kind of score, followed by
 * an accordion with the text for each. Both are built from `scores`, so their order and colours
 * match. `ResultFrame` adds the header, the warning signs and the export.
 */
import { useFormatMessage } from '@kelvo/core/Language';
import { Text } from '@kelvo/core/UI/text';
import { Accordion } from '@kelvo/pralix';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type ResultProps } from '../model';
import { ResultFrame } from './ResultFrame';
import { ScoreChart } from './ScoreChart';
import { getBarHeight, scores } from './scores';

/** The results for inflammatory bowel disease when there is only one report. */
export function IBDQuestionnaireResult({ questionnaireResult: { reports }, slug }: ResultProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  // With no report, the page still renders: the bars get height 0, the descriptions are empty and
  // the CSV export falls back to `slug`.
  const report = reports[0] ?? {};
  // The value and the height are passed separately because `getBarHeight` turns a score of 0 into
  // 1 to keep its bar visible, while the chart's label must still say 0.
  return (
    <ResultFrame title="ibd.questionnaire.results.header" slug={slug} tableSlug={report.slug ?? slug} signsDanger={report.signsDanger}>
      <View style={styles.part}>
        <Text type="header4" accessibilityRole="header">
          {formatMessage({ id: 'ibd.questionnaire.results.general.questionnaire.title' })}
        </Text>
        <Text>{formatMessage({ id: 'ibd.questionnaire.results.general.questionnaire.text' })}</Text>
        <ScoreChart
          bars={scores.map(({ field, label, color }) => ({
            label,
            value: report[field],
            height: getBarHeight(report[field]),
            color: colors[color],
          }))}
        />
        <Text type="header4" accessibilityRole="header">
          {formatMessage({ id: 'ibd.questionnaire.results.general.summary.title' })}
        </Text>
        <Text>{formatMessage({ id: 'ibd.questionnaire.results.general.summary.text' })}</Text>
      </View>
      <Accordion
        disableAutoClose
        style={[styles.list, { borderTopColor: colors.lightGrey }]}
        list={scores.map(({ name, text, color }) => ({
          name: formatMessage({ id: name }),
          description: report[text] ?? '',
          titleStyle: { color: colors[color], fontFamily: fonts.medium },
          descriptionStyle: { marginLeft: 8 },
        }))}
      />
    </ResultFrame>
  );
}

const styles = StyleSheet.create({
  part: { gap: 16, padding: 16 },
  list: { marginHorizontal: 16, borderTopWidth: 1 },
});
