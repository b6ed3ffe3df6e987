/*
 * Shows the two scores of a report side by side, quality of life on the left and symptoms on the
 * right, with a thin line between them. `TwoScores` is also what the carousel and each `getScores`
 * use, so its order of first and second holds for all of them.
 */
import { type MessageId, useFormatMessage } from '@kelvo/core/Language';
import { Text } from '@kelvo/core/UI/text';
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type ScoreBand } from './scoreBands';

/**
 * Without a band the box has a grey dash and no "/100". A score of 0 still appears as 0, because
 * the check is for the band and not for its points.
 */
function ScoreBox({ band, title }: { band: ScoreBand | undefined; title: MessageId }) {
  const formatMessage = useFormatMessage();
  const { colors, fonts } = getTheme();
  return (
    <View style={styles.box}>
      <Text style={[styles.points, { color: band?.color ?? colors.darkGrey, fontFamily: fonts.medium }]}>{band?.points ?? '–'}</Text>
      {band && <Text type="small">/100</Text>}
      <Text type="small" style={styles.title}>
        {formatMessage({ id: title })}
      </Text>
    </View>
  );
}

/** A score is omitted when the report doesn't have it. */
export interface TwoScores {
  /** Quality of life. */
  firstResult?: ScoreBand;
  /** Symptoms. */
  secondResult?: ScoreBand;
}

export const ResultPoints = ({ firstResult, secondResult }: TwoScores) => (
  <View style={styles.row}>
    <ScoreBox band={firstResult} title="articles.questionnaire.result.typeLifeQuality" />
    <View style={[styles.line, { backgroundColor: getTheme().colors.dusk3 }]} />
    <ScoreBox band={secondResult} title="articles.questionnaire.result.symptomScore" />
  </View>
);

/**
 * Both boxes have `flex: 1`, so the line stays in the middle however long the titles are.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', paddingVertical: 16, backgroundColor: '#eef1f2' },
  box: { flex: 1, alignItems: 'center', paddingHorizontal: 8 },
  points: { fontSize: 40, lineHeight: 48 },
  title: { marginTop: 8, textAlign: 'center' },
  line: { width: 1 },
});
