/*
 * Shows the header of a result page and a strip with one column for each report, which the user
 * drags to select a report. The selection isn't kept here: the carousel reports a new index
 * through `setSlideIndex`, the parent passes back the matching `currentResult`, and the slides and
 * the date follow from that. Dragging is passed up too, and the parent answers by changing
 * `animatedContentOpacity`, which dims the date, the children and the triangle but not the strip
 * itself. Each `Slide` runs its own fade between grey and coloured.
 */
import { type QuestionnaireReport } from '@kelvo/core/Api';
import { formatDate, useFormatMessage } from '@kelvo/core/Language';
import { TopBar } from '@kelvo/core/UI/headers';
import { SafeAreaViewWithInsets } from '@kelvo/core/UI/layouts';
import { Carousel } from '@kelvo/core/UI/pager';
import { Text } from '@kelvo/core/UI/text';
import { ThermoScore } from '@kelvo/pralix';
import { getTheme } from '@kelvo/theme';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { type TwoScores } from './ResultPoints';
import { useResultExits } from './useResultExits';

interface ResultCarouselContainerProps {
  reports: readonly QuestionnaireReport[];
  /** The index of the report that is selected at first. */
  firstIndex: number;
  /**
   * Must be the same object as the entry in `reports`, because the slides find the selected one by
   * identity. An equal copy would leave each slide grey.
   */
  currentResult: QuestionnaireReport;
  getScores: (report: QuestionnaireReport) => TwoScores;
  /**
   * Passed to the carousel as `onBeforeSnap`, so the selection changes before the strip comes to
   * rest.
   */
  setSlideIndex: (index: number) => void;
  /** Called when the user starts or stops dragging. */
  handleScroll: (isDragging: boolean) => void;
  /**
   * Owned and animated by the parent. Here it is only read.
   */
  animatedContentOpacity: Animated.Value;
  /** Shown above the scores. */
  children?: ReactNode;
}

/**
 * How long a slide takes to change between grey and coloured. The fade of the content is timed
 * separately in `ReportPages`.
 */
const FADE_MS = 500;
/**
 * The strip, the white slot, the slides and the side labels take their size from this, but `bars`
 * and `segment` have fixed heights that must be adjusted along with it.
 */
const HEIGHT = 206;
/**
 * A report without a completion date gives an empty string, so the header then shows no date.
 */
const dayOf = ({ completed }: QuestionnaireReport) => (completed ? formatDate(new Date(completed), 'DD. MMMM YYYY') : '');

/** A column that shows quality of life upwards from the middle, and symptoms downwards. Only the selected report is coloured. */
function Slide({ isChosen, firstResult, secondResult }: TwoScores & { isChosen: boolean }) {
  // 1 is fully coloured and 0 fully grey. It starts at its final value, so a slide doesn't fade
  // when it first appears.
  const [colour] = useState(() => new Animated.Value(isChosen ? 1 : 0));
  useEffect(() => {
    const fading = Animated.timing(colour, { toValue: isChosen ? 1 : 0, duration: FADE_MS, useNativeDriver: false });
    fading.start();
    // Stops the old fade before the next one starts, so that two of them never drive the same
    // value. The new fade goes on from the opacity reached.
    return () => {
      fading.stop();
    };
  }, [colour, isChosen]);
  // The grey and the coloured column lie on top of each other with opposite opacities, so one
  // appears as the other goes. Each grey bar has half of the column for 100 points, hence the
  // division by 2: 80 points give a height of 40%, measured from the middle. A missing score
  // counts as 0 and has no grey bar.
  return (
    <View style={styles.slide}>
      <Animated.View style={[styles.bars, { opacity: Animated.subtract(1, colour) }]}>
        <View style={[styles.grey, styles.above, { height: `${(firstResult?.points ?? 0) / 2}%` }]} />
        <View style={[styles.grey, styles.below, { height: `${(secondResult?.points ?? 0) / 2}%` }]} />
      </Animated.View>
      <Animated.View style={{ opacity: colour }}>
        <ThermoScore
          middleCount={4}
          firstPercentage={firstResult?.points ?? 0}
          firstColor={firstResult?.color}
          // With a second value of 0, `ThermoScore` would draw the first bar from the bottom instead of from the middle.
          secondPercentage={secondResult?.points || 0.01}
          secondColor={secondResult?.color}
          scoreBackgroundStyle={styles.segment}
          scoreSeparatorStyle={styles.separator}
        />
      </Animated.View>
    </View>
  );
}

const Dashes = () => (
  <View style={styles.dashes}>
    {[0, 1, 2, 3].map((dash) => (
      <View key={dash} style={styles.dash} />
    ))}
  </View>
);

export function ResultCarouselContainer(props: ResultCarouselContainerProps) {
  const { reports, firstIndex, currentResult, getScores, setSlideIndex, handleScroll, animatedContentOpacity, children } = props;
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const { closeBoth } = useResultExits();
  // The order matters for the side labels below, where the first name goes to the upper half and
  // the second to the lower one.
  const [life, symptoms] = [
    formatMessage({ id: 'articles.questionnaire.result.typeLifeQuality' }),
    formatMessage({ id: 'articles.questionnaire.result.symptoms' }),
  ];
  // Puts the day and both scores of a page into words, because the columns themselves show no
  // numbers. With 70 points for quality of life and no symptom score, the text has 70 for the
  // first and a dash for the second.
  const describe = (index: number) => {
    const report = reports[index] ?? currentResult;
    const { firstResult, secondResult } = getScores(report);
    return `${dayOf(report)}: ${life} ${firstResult?.points ?? '–'}, ${symptoms} ${secondResult?.points ?? '–'}`;
  };
  // Later siblings in the strip are drawn over earlier ones: the white slot lies at the bottom,
  // then come the slides, the white dividers that cut the columns into segments, the zero line and
  // the side labels. Moving the slot behind the carousel in this order would cover the columns.
  return (
    <SafeAreaViewWithInsets edges={['top']} style={styles.ground}>
      <TopBar onBack={closeBoth} backID="questionnaire-result-back" onClose={closeBoth} closeID="questionnaire-result-close">
        <Animated.View style={{ opacity: animatedContentOpacity }}>
          <Text accessibilityRole="header" numberOfLines={1} style={[styles.date, { fontFamily: fonts.medium }]}>
            {dayOf(currentResult)}
          </Text>
        </Animated.View>
      </TopBar>
      <Animated.View style={{ opacity: animatedContentOpacity }}>{children}</Animated.View>
      <Animated.View style={[styles.triangle, { borderTopColor: colors.dusk3, opacity: animatedContentOpacity }]} />
      <View style={styles.strip}>
        <View style={styles.slot} />
        <Carousel
          testID="questionnaire-result-carousel"
          label={formatMessage({ id: 'ibd.questionnaire.results.header' })}
          pageLabel={describe}
          pageWidth={56}
          count={reports.length}
          initialPage={firstIndex}
          onBeforeSnap={setSlideIndex}
          onDrag={handleScroll}
          renderPage={(index) => {
            const report = reports[index];
            // An index outside the list has no report and draws nothing.
            return report && <Slide isChosen={report === currentResult} {...getScores(report)} />;
          }}
        />
        <View style={styles.dividers}>
          <Dashes />
          <Dashes />
          <View style={styles.middle} />
          <Dashes />
          <Dashes />
        </View>
        <View style={[styles.zero, { backgroundColor: colors.dusk3 }]} />
        {[life, symptoms].map((name, half) => (
          <View key={name} aria-hidden style={[styles.half, half === 0 ? styles.upper : styles.lower]}>
            <Text type="small" maxFontSizeMultiplier={1} style={styles.side}>
              {name}
            </Text>
          </View>
        ))}
      </View>
    </SafeAreaViewWithInsets>
  );
}

/**
 * For layers that lie over the carousel. Without `pointerEvents: 'none'` they would catch the
 * touches that should drag it.
 */
const overAll = { position: 'absolute', left: 0, right: 0, pointerEvents: 'none' } as const;

/**
 * `slide` has the same width as `pageWidth`, 56, with the 32 wide bars centred in it like the
 * slot. `zero` starts at 49.75% of 206, about 102.5, so the middle of its 1 point line is at 103,
 * half the height. `side` is 103 wide before it is rotated, and so runs along the whole of its
 * half.
 */
const styles = StyleSheet.create({
  ground: { backgroundColor: '#eef1f2' },
  date: { textAlign: 'center' },
  triangle: {
    alignSelf: 'center',
    marginBottom: 8,
    borderTopWidth: 6,
    borderLeftWidth: 6,
    borderRightWidth: 6,
    borderLeftColor: 'transparent',
    borderRightColor: 'transparent',
  },
  strip: { height: HEIGHT, marginBottom: 8 },
  slot: { position: 'absolute', alignSelf: 'center', width: 32, height: HEIGHT, borderRadius: 16, backgroundColor: 'white' },
  slide: { width: 56, height: HEIGHT, alignItems: 'center' },
  bars: { position: 'absolute', width: 32, height: 205 },
  grey: { position: 'absolute', left: 0, right: 0, backgroundColor: '#d4d9df' },
  above: { bottom: '50%', borderTopLeftRadius: 16, borderTopRightRadius: 16 },
  below: { top: '50%', borderBottomLeftRadius: 16, borderBottomRightRadius: 16 },
  segment: { height: 33, backgroundColor: 'transparent' },
  separator: { backgroundColor: 'transparent' },
  dividers: { ...overAll, top: 0, bottom: 0, alignItems: 'center', justifyContent: 'space-evenly' },
  dashes: { width: 32, flexDirection: 'row', justifyContent: 'space-evenly' },
  dash: { width: 5, height: 1, backgroundColor: 'white' },
  middle: { width: 32, height: 3, backgroundColor: 'white' },
  zero: { ...overAll, top: '49.75%', height: 1 },
  half: { position: 'absolute', right: 0, width: 24, height: HEIGHT / 2, alignItems: 'center', justifyContent: 'center' },
  upper: { top: 0 },
  lower: { bottom: 0 },
  side: { width: HEIGHT / 2, flexShrink: 0, fontSize: 12, lineHeight: 16, textAlign: 'center', transform: [{ rotate: '-90deg' }] },
});
