import { graphTypeFromOverviewTrackingType } from '../model/chartVocabulary';
import { type OverviewData } from '../model/overviewData';
import { type OverviewTrackingType } from '../overviewsTypes';
import { DoubleLineChart, HearburnRefluxDoubleLineChart } from './charts/DoubleLineChart';
import { SimpleBarChart } from './charts/SimpleBarChart';
import { SimpleLineMonthlyChart } from './charts/SimpleLineMonthlyChart';
import { SimpleLineMonthlyChart as WeightMonthlyChart } from './charts/weightCharts';
import { OverviewLayout } from './OverviewLayout';
import { SymptomScoreChartMonthly } from './scores/SymptomScoreChartMonthly';

export const MonthlyOverview = () => (
  <OverviewLayout overviewType="monthly" Scores={SymptomScoreChartMonthly} getGraphToDisplay={getGraphToDisplay} />
);

function getGraphToDisplay(trackingType: OverviewTrackingType, { lineData, lineData2 }: OverviewData, drawingAreaHeight: number) {
  const card = { trackingType, drawingAreaHeight };
  switch (graphTypeFromOverviewTrackingType(trackingType)) {
    case 'simpleBar':
      return <SimpleBarChart {...card} barData={lineData} />;
    case 'simpleLine':
    case 'combinedLineBar':
      return <SimpleLineMonthlyChart {...card} lineData={lineData} />;
    case 'doubleLine':
      return <DoubleLineChart {...card} dataDiarrhea={lineData} dataConstipation={lineData2} overviewType="monthly" />;
    case 'doubleLineHeartburnAndReflux':
      return <HearburnRefluxDoubleLineChart {...card} dataHeartburn={lineData} dataReflux={lineData2} overviewType="monthly" />;
    case 'weightOverviewChart':
      return <WeightMonthlyChart {...card} lineData={lineData} />;
    default:
      return null; // types without a scale can't be selected for a month
  }
}
