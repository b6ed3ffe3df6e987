/*
 * Shows a card with foods from the store in one of three states: a loading sign, the days still to
 * be tracked, or a short list with a footer. The insight type decides between best and worst days
 * throughout: selector, raw list, list style and title. The footer opens a full-screen page that
 * gets the same foods without the limit on rows. Whether that page is open is local state of
 * Foods, which sits inside the card so that the frame stays in place while the states change.
 */
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { EmptyFoodListPlaceholder } from '../../Articles/components';
import { areFoodsStillToCome, FoodItemsStatus, type WithFoodItems } from '../../FoodDatabase';
import { useFormatMessage } from '../../Language';
import { FoodDetailViewFlatList, FoodDetailViewFlatListType } from '../components/FoodDetailViewFlatList';
import { selectBestFoodInsights, selectWorstFoodInsights } from '../dashboardSelectors';
import { fetchFoodInsightsAction, type WithDashboard } from '../dashboardSlice';
import { InsightTypesEnum } from '../dashboardTypes';
import { DaysToGoPlaceHolder } from './DaysToGoPlaceHolder';
import { InsightCard, InsightFooter } from './InsightCard';
import { InsightPage } from './InsightPage';
import { Loading } from '../../UI/loading';

const NEEDED_DAYS = 6;
/**
 * Limits the card, not the page: of 8 foods the card lists the first 5 and the page all 8.
 */
const ROWS = 5;

interface FoodInsightsListProps {
  /**
   * Narrowed to two members, so that the lookup in titles needs no fallback.
   */
  type: InsightTypesEnum.foodOnBestDays | InsightTypesEnum.foodOnWorstDays;
  onOpenSettings: () => void;
  testID?: string;
}

/** What was eaten on the best or on the worst days. */
export function FoodInsightsList({ type, onOpenSettings, testID }: FoodInsightsListProps) {
  return (
    <InsightCard insightType={type} testID={testID}>
      <Foods type={type} onOpenSettings={onOpenSettings} />
    </InsightCard>
  );
}

function Foods({ type, onOpenSettings }: FoodInsightsListProps) {
  const dispatch = useDispatch();
  const [isOpen, setOpen] = useState(false);
  const isWorst = type === InsightTypesEnum.foodOnWorstDays;
  const foods = useSelector(isWorst ? selectWorstFoodInsights : selectBestFoodInsights);
  const daysToGo = useSelector(({ dashboard }: WithDashboard) => dashboard.foodInsightsDaysToGo);
  const isFetching = useSelector(
    ({ dashboard, foodItems }: WithDashboard & WithFoodItems) =>
      dashboard.isFetchingFoodInsights || foodItems.status === FoodItemsStatus.FETCHING_FOOD_ITEMS,
  );
  // True while the raw list in the store has entries but food items are still to come. The
  // selected list can be empty at that time, and without this check the card would claim that
  // there are no foods.
  const isNamingUnknownFoods = useSelector(
    (state: WithDashboard & WithFoodItems) =>
      areFoodsStillToCome(state) && state.dashboard[isWorst ? 'foodInsightsWorst' : 'foodInsightsBest'].length > 0,
  );
  // Loading shows only while there is nothing to display, so a refetch leaves the present list on
  // the screen. This check comes before the one for days, so a missing list counts as loading
  // first.
  if ((isFetching || isNamingUnknownFoods) && foods.length === 0) {
    return <Loading color={getTheme().colors.primary} style={styles.loading} />;
  }
  // Zero or a missing value goes on to the list. The placeholder wants the tracked days, hence the
  // subtraction: with 2 days to go it gets 6 - 2 = 4, fills two thirds of the ring and shows 6 - 4
  // = 2.
  if (daysToGo) {
    return <DaysToGoPlaceHolder neededNumberOfDays={NEEDED_DAYS} symptomScoresAmount={NEEDED_DAYS - daysToGo} insightType={type} />;
  }
  const kind = isWorst ? FoodDetailViewFlatListType.worstInsight : FoodDetailViewFlatListType.bestInsight;
  const toggle = () => setOpen(!isOpen);
  return (
    <>
      <FoodDetailViewFlatList
        foodItemsByOccurrence={foods.slice(0, ROWS)}
        detailViewFlatListType={kind}
        ListEmptyComponent={<EmptyFoodListPlaceholder onRetry={() => dispatch(fetchFoodInsightsAction())} />}
      />
      <InsightFooter openSettingsView={onOpenSettings} openDetailView={foods.length > 0 ? toggle : undefined} />
      <WorstBestFoodListView
        isOpen={isOpen}
        handleTouchCloseButton={() => setOpen(false)}
        insightType={type}
        detailViewFlatListType={kind}
        foodList={foods}
      />
    </>
  );
}

interface WorstBestFoodListViewProps {
  isOpen: boolean;
  handleTouchCloseButton: () => void;
  insightType: FoodInsightsListProps['type'];
  detailViewFlatListType: FoodDetailViewFlatListType;
  foodList: ReturnType<typeof selectBestFoodInsights>;
}

/** The card's title, but not in capitals. */
const titles = {
  [InsightTypesEnum.foodOnBestDays]: 'dashboard.bestWorstDays.bestTitle',
  [InsightTypesEnum.foodOnWorstDays]: 'dashboard.bestWorstDays.worstTitle',
} as const;

/**
 * The rest props are isOpen and handleTouchCloseButton, which go to InsightPage unchanged.
 */
function WorstBestFoodListView({ insightType, detailViewFlatListType, foodList, ...page }: WorstBestFoodListViewProps) {
  const formatMessage = useFormatMessage();
  return (
    <InsightPage {...page} testID="food_page" title={formatMessage({ id: titles[insightType] })}>
      <FoodDetailViewFlatList foodItemsByOccurrence={foodList} detailViewFlatListType={detailViewFlatListType} />
    </InsightPage>
  );
}

const styles = StyleSheet.create({ loading: { height: 200 } });
