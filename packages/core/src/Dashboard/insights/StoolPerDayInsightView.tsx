/*
 * Draws three circles side by side whose sizes come from the data, with a number inside and a name
 * below. The outer component reads the store, falls back to placeholder entries and translates the
 * names; the next one measures the row and finds a common font size; the innermost draws one
 * circle. All this sits in StoolCard, which replaces it with a loading sign during a fetch.
 */
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { useSelector } from 'react-redux';

import { type StoolInsights } from '../../Api';
import { useFormatMessage } from '../../Language';
import { Text } from '../../UI/text';
import { getstoolFrequencyPayload } from '../dashboardSelectors';
import { InsightTypesEnum } from '../dashboardTypes';
import { stoolTypeNameFromType } from '../model/insightTexts';
import { StoolCard } from './StoolCard';

/**
 * The element type of the list; NonNullable is needed because the list may be absent from the
 * response type.
 */
type Frequency = NonNullable<StoolInsights['frequency']>[number];

/** Shown while the server has no data, for example for a new user. */
const nothingTracked: readonly Frequency[] = ['MINIMUM', 'AVERAGE', 'MAXIMUM'].map((name) => ({ name, score: 0, radius: 60 }));

/** The minimum, average and maximum number of bowel movements per day. */
export function StoolPerDayInsightView() {
  const formatMessage = useFormatMessage();
  const frequency = useSelector(getstoolFrequencyPayload);
  const stoolData = (frequency.length > 0 ? frequency : nothingTracked).map((item) => ({
    ...item,
    name: formatMessage(stoolTypeNameFromType(item.name)),
  }));
  // Also true if the server did send entries but each score is 0. One score above 0 is enough to
  // show numbers everywhere, zeros included.
  const isEmpty = stoolData.every(({ score }) => score === 0);
  return (
    <StoolCard insightType={InsightTypesEnum.stoolPerDay} testID="stool-per-day-insight">
      <StoolPerDayDataView stoolData={stoolData} isEmpty={isEmpty} />
    </StoolCard>
  );
}

/** The height of the names below the circles. */
const NAMES_HEIGHT = 40;

/**
 * Padding on both sides of a column, which is why the font size calculation subtracts it twice.
 */
const GAP = 2;

/** The font size at which all names fit. Browsers can't shrink text to fit; a capital letter is about 0.75 times as wide as it is high. */
const fittingSize = (names: readonly string[], width: number) =>
  width > 0 ? Math.min(12, width / (0.75 * Math.max(...names.map(({ length }) => length)))) : 12;

function StoolPerDayDataView({ stoolData, isEmpty }: { stoolData: readonly Frequency[]; isEmpty: boolean }) {
  // Stays 0 until the first layout; the width per name is then negative and fittingSize returns
  // its maximum of 12.
  const [width, setWidth] = useState(0);
  // The leading 0 keeps the result finite for an empty list.
  const maxRadius = Math.max(0, ...stoolData.map(({ radius }) => radius));
  // The longest name sets the size for all. In a row 300 wide, a name has 300 / 3 - 4 = 96; with
  // 12 letters that gives 96 / (0.75 * 12), about 10.7. Up to 10 letters the limit of 12 applies.
  const nameSize = fittingSize(
    stoolData.map(({ name }) => name),
    width / 3 - 2 * GAP,
  );
  return (
    <View style={[styles.row, { height: maxRadius + NAMES_HEIGHT }]} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {stoolData.map((item) => (
        <StoolPerDayInsightDetailView key={item.name} {...item} isEmpty={isEmpty} nameSize={nameSize} />
      ))}
    </View>
  );
}

/**
 * Despite its name, radius is used as the height of the drawing, so it acts as a diameter. The
 * circle scales with it: in the 100 by 100 view box it reaches 44 + 4 = 48 from the centre, just
 * inside the edge.
 */
function StoolPerDayInsightDetailView({ name, score, radius, isEmpty, nameSize }: Frequency & { isEmpty: boolean; nameSize: number }) {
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
      <Text numberOfLines={1} maxFontSizeMultiplier={1} style={[styles.name, { color: colors.grey, fontSize: nameSize }]}>
        {name}
      </Text>
    </View>
  );
}

/**
 * Columns are a third of the row wide, in line with the width / 3 in the font size calculation;
 * both assume three entries.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end' }, // all circles stand on one line
  item: { width: `${100 / 3}%`, paddingHorizontal: GAP },
  ring: { alignItems: 'center', justifyContent: 'center' },
  score: { fontSize: 25, lineHeight: 32 },
  nothing: { fontSize: 50, lineHeight: 56 },
  name: { height: 28, lineHeight: 16, paddingTop: 4, textAlign: 'center' },
});
