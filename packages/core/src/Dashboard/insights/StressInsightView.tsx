import { getTheme } from '@kelvo/theme';

import { useSelector } from 'react-redux';

import { getCategoriesOverviewAvailableHeightForDrawing } from '../../Charts/card';
import { getStressDataDaysToGo, getStressDataIsFetching, getStressDataPayload } from '../dashboardSelectors';
import { InsightTypesEnum } from '../dashboardTypes';
import { DaysToGoPlaceHolder } from './DaysToGoPlaceHolder';
import { InsightCard } from './InsightCard';
import { StressLineChart } from './StressLineChart';
import { Loading } from '../../UI/loading';

const NEEDED_DAYS = 3;

/** How bad the symptoms are at little, medium and much stress. */
export const StressInsightView = () => (
  <InsightCard insightType={InsightTypesEnum.stressAndSymptoms} testID="stress-insight">
    <Stress />
  </InsightCard>
);

function Stress() {
  const isFetching = useSelector(getStressDataIsFetching);
  const daysToGo = useSelector(getStressDataDaysToGo);
  const points = useSelector(getStressDataPayload);
  const drawingAreaHeight = getCategoriesOverviewAvailableHeightForDrawing();
  if (isFetching) {
    return <Loading color={getTheme().colors.primary} style={{ height: drawingAreaHeight }} />;
  }
  if (daysToGo !== 0) {
    return (
      <DaysToGoPlaceHolder
        neededNumberOfDays={NEEDED_DAYS}
        symptomScoresAmount={NEEDED_DAYS - daysToGo}
        insightType={InsightTypesEnum.stressAndSymptoms}
      />
    );
  }
  return <StressLineChart points={points} drawingAreaHeight={drawingAreaHeight} />;
}
