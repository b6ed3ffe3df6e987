/*
 * Connects the weekly page to its charts: the shared layout gets a symptom score component and a
 * function that it can ask for the graph of a tracking type. That function first turns the type
 * into a kind of graph, then hands the parts of the week's data that this kind needs to one chart
 * component. The same field can thus feed different shapes: `lineData` becomes bars in one case
 * and a line in another.
 */
import { graphTypeFromOverviewTrackingType } from '../model/chartVocabulary';
import { type OverviewData } from '../model/overviewData';
import { type OverviewTrackingType } from '../overviewsTypes';
import { CombinedLineBarChart } from './charts/CombinedLineBarChart';
import { CustomChart } from './charts/CustomChart';
import { DoubleLineChart, HearburnRefluxDoubleLineChart } from './charts/DoubleLineChart';
import { SimpleBarChart } from './charts/SimpleBarChart';
import { WeeklyWeightChart } from './charts/weightCharts';
import { OverviewLayout } from './OverviewLayout';
import { SymptomScoreChart } from './scores/SymptomScoreChart';

export const WeeklyOverview = () => (
  <OverviewLayout overviewType="weekly" Scores={SymptomScoreChart} getGraphToDisplay={getGraphToDisplay} />
);

function getGraphToDisplay(
  trackingType: OverviewTrackingType,
  { lineData, lineData2, barData, dailyTrackingData }: OverviewData,
  drawingAreaHeight: number,
) {
  const card = { trackingType, drawingAreaHeight };
  switch (graphTypeFromOverviewTrackingType(trackingType)) {
    case 'simpleBar':
      // The totals per day are in `lineData` for this kind too. `barData` holds a list of entries
      // for each day, which this chart can't take.
      return <SimpleBarChart {...card} barData={lineData} />;
    case 'simpleLine':
      // Without single entries, the combined chart draws just the line and its rings.
      return <CombinedLineBarChart {...card} barData={[]} lineData={lineData} />;
    case 'combinedLineBar':
      return <CombinedLineBarChart {...card} barData={barData} lineData={lineData} />;
    case 'doubleLine':
      return <DoubleLineChart {...card} dataDiarrhea={lineData} dataConstipation={lineData2} overviewType="weekly" />;
    case 'doubleLineHeartburnAndReflux':
      return <HearburnRefluxDoubleLineChart {...card} dataHeartburn={lineData} dataReflux={lineData2} overviewType="weekly" />;
    case 'weightOverviewChart':
      return <WeeklyWeightChart {...card} lineData={lineData} />;
    case 'custom':
      return <CustomChart {...card} dailyTrackingData={dailyTrackingData} />;
    // A type without a kind of graph leaves the place of the chart empty.
    case undefined:
      return null;
  }
}
