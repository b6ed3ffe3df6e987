import { getTheme } from '@kelvo/theme';
import { type ComponentType, type ReactNode, useMemo } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';
import { useSelector } from 'react-redux';

import { NAVIGATION_TOP_BAR_HEIGHT } from '../../Charts/card';
import { useSvgId } from '../../Images/drawing';
import { type WithTracking } from '../../Tracking';
import { getTrackingDataToDisplay, type OverviewData } from '../model/overviewData';
import { overviewTrackingTypesActiveOrdered } from '../model/pickerTypes';
import { type WithOverviews } from '../overviewsSlice';
import { type OverviewTrackingType, type PeriodOverview } from '../overviewsTypes';
import { useDrawingHeights } from './charts/frame';
import { ProgramTypeProvider } from './ProgramTypeProvider';
import { TrackingTypePicker } from './TrackingTypePicker';
import { useDays } from './useDays';

interface OverviewLayoutProps {
  overviewType: PeriodOverview;
  /** The row with the symptom scores. */
  Scores: ComponentType<{ drawingAreaHeight: number }>;
  /** Returns null when the type has no chart. */
  getGraphToDisplay: (trackingType: OverviewTrackingType, data: OverviewData, drawingAreaHeight: number) => ReactNode;
}

/** The layout of the week and of the month: the symptom scores, and below them the chart of the selected type. */
export function OverviewLayout({ overviewType, Scores, getGraphToDisplay }: OverviewLayoutProps) {
  const { white } = getTheme().colors;
  const type = useSelector(({ overviews }: WithOverviews) => overviews[`${overviewType}SelectedTrackingType`]);
  const heights = useDrawingHeights();
  const days = useDays(overviewType);
  const data = useMemo(() => getTrackingDataToDisplay(type, days), [type, days]);
  useSelector(({ tracking }: WithTracking) => tracking.lastTimeTrackingCategoriesChanged); // re-renders the picker
  return (
    <ScrollView style={{ backgroundColor: white }} contentContainerStyle={styles.page}>
      <View>
        <GradientBand />
        <Scores drawingAreaHeight={heights.scores} />
      </View>
      {type && getGraphToDisplay(type, data, heights.categories)}
      <View style={styles.picker}>
        <ProgramTypeProvider>
          {(programType) => (
            <TrackingTypePicker
              pickerDataSource={overviewTrackingTypesActiveOrdered(overviewType, programType)}
              overviewType={overviewType}
              selectedTrackingType={type}
            />
          )}
        </ProgramTypeProvider>
      </View>
    </ScrollView>
  );
}

/** Continues the colour of the header down to the middle of the screen, and at least as far as the scores reach. */
function GradientBand() {
  const { primary, primaryDark } = getTheme().colors;
  const { height } = useWindowDimensions();
  const id = useSvgId();
  return (
    <View style={[styles.band, { height: height / 2 - NAVIGATION_TOP_BAR_HEIGHT }]}>
      <Svg aria-hidden width="100%" style={styles.gradient}>
        <Defs>
          <LinearGradient id={id} x1="0" y1="0" x2="0" y2="1">
            <Stop offset="0" stopColor={primary} />
            <Stop offset="1" stopColor={primaryDark} />
          </LinearGradient>
        </Defs>
        <Rect width="100%" height="100%" fill={`url(#${id})`} />
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flexGrow: 1 },
  band: { position: 'absolute', top: 0, left: 0, right: 0, minHeight: '100%' },
  // Not `height: '100%'`: Safari calculates that from the parent's `height` and ignores its `minHeight`.
  gradient: { flex: 1 },
  // On tall screens, the picker is centred in the remaining space.
  picker: { flexGrow: 1, justifyContent: 'center' },
});
