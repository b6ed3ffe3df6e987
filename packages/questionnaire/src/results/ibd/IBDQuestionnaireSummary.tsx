/*
 * Shows how one score has developed over several reports, with tabs to switch between the scores.
 * The chosen entry of `scores` is the only state: its fields select the values, texts and colours
 * for the chart, the latest result, the range and the closing sentence. The reports must be in
 * order from oldest to latest, because the last one counts as the current result and the one
 * before it as the basis for the change.
 */
import { useFormatMessage } from '@kelvo/core/Language';
import { Text } from '@kelvo/core/UI/text';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { type ResultProps, signsFor } from '../model';
import { ResultFrame } from './ResultFrame';
import { ScoreChart } from './ScoreChart';
import { getBarHeight, getScoreChange, type IBDScore, rangeOf, scores, weekOf } from './scores';

/**
 * `chosen` must be an element of `scores` itself, not a copy, because the tabs compare it by
 * identity.
 */
interface TabsProps {
  chosen: IBDScore;
  onChoose: (score: IBDScore) => void;
}

function Tabs({ chosen, onChoose }: TabsProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  return (
    <View role="tablist" style={styles.tabs}>
      {scores.map((score) => {
        // The text and the bottom border share this colour, so only the chosen tab stands out. The
        // visible text is just the key, such as SYM, so the label for screen readers adds the full
        // title.
        const color = score === chosen ? colors[score.color] : colors.grey;
        return (
          <Pressable
            key={score.key}
            role="tab"
            aria-selected={score === chosen}
            aria-label={`${score.key.toUpperCase()}: ${formatMessage({ id: score.title })}`}
            testID={`ibd-score-${score.key}`}
            onPress={() => {
              onChoose(score);
            }}
            style={[styles.tab, { borderBottomColor: color }]}
          >
            <Text style={{ color, fontFamily: fonts.medium }}>{score.key.toUpperCase()}</Text>
          </Pressable>
        );
      })}
    </View>
  );
}

/** The results for inflammatory bowel disease when there are several reports: how the scores have changed. */
export function IBDQuestionnaireSummary({ questionnaireResult: { reports }, slug }: ResultProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const [chosen, setChosen] = useState<IBDScore>(scores[0]);
  const color = colors[chosen.color];
  const latest = reports.at(-1) ?? {};
  // May be missing even if the report exists. The box then shows a dash, whereas a score of 0 is
  // shown as "0 / 100".
  const score = latest[chosen.field];
  // The slug "ibd-week-8" gives week 8 at any index. Without a week in the slug the position
  // decides: index 0 gives week 1, index 1 gives week 4 and index 2 gives week 8.
  const weeks = reports.map((report, index) => formatMessage({ id: 'ibd.questionnaire.results.week' }, { week: weekOf(report, index) }));

  // Compares only the last two reports, while the chart and the range cover all of them.
  const change = getScoreChange(reports, chosen);
  const sentence = () => {
    // An unchanged score is still an object with difference 0, so this catches only a missing
    // comparison.
    if (!change) {
      return formatMessage({ id: 'ibd.questionnaire.results.no.scores' });
    }
    const { result, difference } = change;
    // Must come before the choice below, which would call a difference of 0 a worsening.
    if (difference === 0) {
      return formatMessage({ id: 'ibd.questionnaire.results.stayed.the.same' }, { result });
    }
    // Higher scores are worse, so a negative difference is an improvement. From 40 to 39 the
    // difference is -1, and the sentence gets 1 and the word for improved, as the direction is in
    // the word and not in the sign.
    return formatMessage(
      { id: 'ibd.questionnaire.results.improved.or.worsened' },
      {
        result,
        difference: Math.abs(difference),
        improvedOrWorsened: formatMessage({
          id: difference < 0 ? 'ibd.questionnaire.results.improved' : 'ibd.questionnaire.results.worsened',
        }),
      },
    );
  };
  // The signs come from `signsFor` and not just from the latest report, so that those of the
  // opened report remain visible too. They don't depend on the chosen tab.
  return (
    <ResultFrame title="ibd.questionnaire.results.summary" slug={slug} tableSlug={slug} signsDanger={signsFor(reports, slug)}>
      <Tabs chosen={chosen} onChoose={setChosen} />
      <View style={styles.part}>
        <View>
          <Text type="header4" accessibilityRole="header" style={{ color }}>
            {formatMessage({ id: chosen.title })}
          </Text>
          <Text type="small">{formatMessage({ id: 'ibd.questionnaire.results.summary.focus.score' })}</Text>
        </View>
        <ScoreChart
          bars={reports.map((report, index) => ({
            label: weeks[index] ?? '',
            value: report[chosen.field],
            height: getBarHeight(report[chosen.field]),
            color,
          }))}
        />
      </View>
      <View style={[styles.part, { backgroundColor: colors[chosen.ground] }]}>
        <View style={styles.row}>
          <View style={styles.text}>
            <Text style={{ fontFamily: fonts.semibold }}>{weeks.at(-1)}</Text>
            <Text>{formatMessage({ id: 'ibd.questionnaire.results.summary.score.conclusions' })}</Text>
          </View>
          <View style={[styles.box, { borderColor: color }]}>
            <Text type="small">{chosen.label}</Text>
            <Text testID="ibd-score-latest" style={{ fontFamily: fonts.semibold }}>
              {score == null ? '–' : `${score} / 100`}
            </Text>
          </View>
        </View>
        <Text type="header3" testID="ibd-score-range">
          {rangeOf(reports, chosen)}
        </Text>
        <Text>{latest[chosen.text]}</Text>
      </View>
      <View style={styles.part}>
        <Text testID="ibd-score-change">{sentence()}</Text>
      </View>
    </ResultFrame>
  );
}

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row' },
  tab: { flex: 1, minHeight: 48, alignItems: 'center', justifyContent: 'center', borderBottomWidth: 3 },
  part: { gap: 16, padding: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 16 },
  text: { flex: 1 },
  box: { alignItems: 'center', paddingVertical: 8, paddingHorizontal: 16, borderWidth: 1, borderRadius: 6 },
});
