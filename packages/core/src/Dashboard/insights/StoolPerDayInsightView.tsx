import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useSelector } from 'react-redux';

import { type StoolInsights } from '../../Api';
import { useFormatMessage } from '../../Language';
import { Text } from '../../UI/text';
import { getstoolFrequencyPayload } from '../dashboardSelectors';
import { InsightTypesEnum } from '../dashboardTypes';
import { stoolTypeNameFromType } from '../model/insightTexts';
import { InsightCard } from './InsightCard';

type Frequency = NonNullable<StoolInsights['frequency']>[number];

/** The fewest, the usual and the most bowel movements a day. */
export function StoolPerDayInsightView() {
  const formatMessage = useFormatMessage();
  const frequency = useSelector(getstoolFrequencyPayload);
  const stoolData = frequency.map((item) => ({ ...item, name: formatMessage(stoolTypeNameFromType(item.name)) }));
  const isEmpty = stoolData.every(({ score }) => score === 0);
  return (
    <InsightCard insightType={InsightTypesEnum.stoolPerDay} testID="stool-per-day-insight">
      <StoolPerDayDataView stoolData={stoolData} isEmpty={isEmpty} />
    </InsightCard>
  );
}

/** What stands below the circles. */
const NAMES_HEIGHT = 40;

function StoolPerDayDataView({ stoolData, isEmpty }: { stoolData: readonly Frequency[]; isEmpty: boolean }) {
  const maxRadius = Math.max(0, ...stoolData.map(({ radius }) => radius));
  return (
    <View style={[styles.row, { height: maxRadius + NAMES_HEIGHT }]}>
      {stoolData.map((item) => (
        <StoolPerDayInsightDetailView key={item.name} {...item} isEmpty={isEmpty} />
      ))}
    </View>
  );
}

function StoolPerDayInsightDetailView({ name, score, radius, isEmpty }: Frequency & { isEmpty: boolean }) {
  const { colors, fonts } = getTheme();
  return (
    <View style={styles.item}>
      <View style={[styles.ring, { height: radius }]}>
        <Svg aria-hidden width="100%" height="100%" viewBox="0 0 100 100" style={StyleSheet.absoluteFill}>
          <Circle cx={50} cy={50} r={44} fill="none" strokeWidth={8} stroke={isEmpty ? '#EFD5FA' : 'powderblue'} />
        </Svg>
        <Text
          maxFontSizeMultiplier={1}
          style={[
            { fontFamily: fonts.semibold },
            isEmpty ? [styles.nothing, { color: colors.emptyStatePurple }] : [styles.score, { color: colors.primary }],
          ]}
        >
          {isEmpty ? '-' : score}
        </Text>
      </View>
      <Text numberOfLines={1} adjustsFontSizeToFit maxFontSizeMultiplier={1} style={[styles.name, { color: colors.grey }]}>
        {name}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' }, // all circles stand on one line
  item: { width: `${100 / 3}%`, paddingHorizontal: 2 },
  ring: { alignItems: 'center', justifyContent: 'center' },
  score: { fontSize: 25, lineHeight: 32 },
  nothing: { fontSize: 50, lineHeight: 56 },
  name: { height: 28, fontSize: 12, lineHeight: 16, paddingTop: 4, textAlign: 'center' },
});
