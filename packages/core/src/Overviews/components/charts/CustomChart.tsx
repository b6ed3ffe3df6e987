import { useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { cellRange, GridRows, Plot, gridBand, insetFor } from '../../../Charts/plot';
import { type DailyTrackingData } from '../../model/overviewData';
import { hideDetailViewActionCreator, showDetailViewActionCreator, type WithOverviews } from '../../overviewsSlice';
import { type OverviewTrackingType } from '../../overviewsTypes';
import { ChartCard, ChartTitle } from './ChartCard';
import { DayIndicator } from './DayIndicator';
import { DetailView } from './DetailView';
import { useCardSize } from './frame';
import { DayGrid } from './PeriodPlot';

interface CustomChartProps {
  trackingType: OverviewTrackingType;
  dailyTrackingData: readonly DailyTrackingData[];
  drawingAreaHeight: number;
}

/** The week of a type without a scale: the number of entries per day. A tap on a day replaces the chart with that day's entries. */
export function CustomChart({ trackingType, dailyTrackingData, drawingAreaHeight }: CustomChartProps) {
  const dispatch = useDispatch();
  const { width, chartHeight: height } = useCardSize(drawingAreaHeight);
  const openDay = useSelector(({ overviews }: WithOverviews) => overviews.detailViewDayIndex);
  /** The day that the user opened or closed last. A new object each time, so that the effect below always runs. */
  const [pressed, setPressed] = useState<{ date: number }>();
  const successor = useRef<View>(null);
  useEffect(() => {
    // The pressed button is unmounted. Without a new focus, keyboard users would have to start again at the top of the page. The timeout
    // lets the click event of the key press come first.
    const timer = pressed && setTimeout(() => successor.current?.focus());
    return () => {
      clearTimeout(timer);
    };
  }, [pressed]);
  if (openDay !== undefined) {
    return (
      <DetailView
        height={drawingAreaHeight}
        trackingType={trackingType}
        detailViewDayIndex={openDay}
        trackingDataArray={dailyTrackingData.find(({ date }) => date === openDay)?.trackingDataArray ?? []}
        closeButton={successor}
        onClose={() => {
          setPressed({ date: openDay });
          dispatch(hideDetailViewActionCreator());
        }}
      />
    );
  }
  return (
    <ChartCard drawingAreaHeight={drawingAreaHeight} header={<ChartTitle trackingType={trackingType} />}>
      <Plot width={width} height={height} x={cellRange(7)} y={[0, 100]} inset={insetFor(height)}>
        <DayGrid overview="weekly" between={gridBand} />
        <GridRows at={gridBand} opacity={0.5} dashed />
      </Plot>
      <View style={[styles.days, { top: insetFor(height) }]}>
        {dailyTrackingData.map(({ date, trackingDataArray }) => (
          <DayIndicator
            key={date}
            trackingType={trackingType}
            date={date}
            numberOfTracking={trackingDataArray.length}
            width={width / 7}
            ref={date === pressed?.date ? successor : undefined}
            onPress={() => {
              setPressed({ date });
              dispatch(showDetailViewActionCreator(date));
            }}
          />
        ))}
      </View>
    </ChartCard>
  );
}

const styles = StyleSheet.create({ days: { position: 'absolute', left: 0, right: 0 } });
