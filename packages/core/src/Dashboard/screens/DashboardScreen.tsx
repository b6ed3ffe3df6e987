/*
 * Puts together the Home tab: a header and a sliding sheet that share one animated value, the
 * insight cards inside the sheet, and the toolkit and the rating modal outside it. When the user
 * sees the screen, `useFreshInsights` dispatches the requests, and `LastUpdate` reads the time of
 * the last food fetch from the dashboard state. Whether the user is in a flare-up decides both the
 * source of the toolkit and the height of the sheet's cover.
 */
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useCurrentProgram, useUserGroups } from '../../Account';
import { checkIfUserIsEligibleToSeeArticlesActionCreator } from '../../Articles';
import { useUnreadResult } from '../../Features/DiseaseMonitoring';
import { useFlareUpProgramData, useFlareUpToolkitData, useRefetchOnFocus, useToolkitData } from '../../Features/HealthProgram';
import { Toolkit } from '../../Features/HealthProgram/components';
import { useFormatMessage, useIntl } from '../../Language';
import { useSeenEffect } from '../../Notifications';
import { ScreenNames } from '../../Routes';
import { PrimaryStatusBar, SafeAreaViewWithInsets } from '../../UI/layouts';
import { testConstants } from '../../UI/testIds';
import { Text } from '../../UI/text';
import { fetchFoodInsightsIfNeeded, fetchStoolInsightsAction, fetchStressInsightsAction, type WithDashboard } from '../dashboardSlice';
import { InsightTypesEnum } from '../dashboardTypes';
import { Activities } from '../home/Activities';
import { DashboardHeader } from '../home/DashboardHeader';
import { SlidingSheet } from '../home/SlidingSheet';
import { TherapyReportDownloadCard } from '../home/TherapyReportDownloadCard';
import { FoodInsightsList } from '../insights/FoodInsightsList';
import { StoolPerDayInsightView } from '../insights/StoolPerDayInsightView';
import { StoolRepartitionInsightView } from '../insights/StoolRepartitionInsightView';
import { StressInsightView } from '../insights/StressInsightView';
import { AppRatingModal } from '../rating/AppRatingModal';

/** The toolkit: material to look things up, taken from the courses during a flare-up and otherwise from the program weeks. */
function HomeToolkit() {
  const { userInFlareUp } = useUserGroups();
  const program = useToolkitData();
  // Both sources are read on every render, whichever is shown, because hooks must not be called
  // conditionally. The choice is made only on their results.
  const courses = useFlareUpToolkitData(useFlareUpProgramData().courseGroups);
  const { articles, reports, foodLists } = userInFlareUp ? courses : program;
  useRefetchOnFocus(program.refetch);
  return <Toolkit articleData={articles} questionnaireData={reports} foodListData={foodLists} isLoading={false} />;
}

/** Refreshes the insights each time the user sees the screen again, and after a language change. */
function useFreshInsights(): void {
  const dispatch = useDispatch();
  const { locale } = useIntl();
  // The language is not used in the body. Taking it as a parameter lets the callback below pass
  // `locale`, which makes `locale` a real dependency there, while `refresh` itself stays the same
  // as long as `dispatch` does.
  const refresh = useCallback(
    (_language: string) => {
      // The four actions are dispatched one after the other, and none waits here for the result of
      // another.
      dispatch(fetchFoodInsightsIfNeeded());
      dispatch(checkIfUserIsEligibleToSeeArticlesActionCreator());
      dispatch(fetchStressInsightsAction());
      dispatch(fetchStoolInsightsAction());
    },
    [dispatch],
  );
  // A change of `locale`, say from 'de' to 'en', gives a new callback, and this is how the effect
  // learns of the new language. Without `useCallback`, every render would hand over a new function
  // and look like such a change.
  useSeenEffect(useCallback(() => refresh(locale), [refresh, locale]));
}

function LastUpdate() {
  const formatMessage = useFormatMessage();
  const { formatDate } = useIntl();
  // Null means that there is no fetch to report, and then nothing is rendered. The check is for
  // null and not for falsy values, so a timestamp of 0 would still be shown as a date.
  const time = useSelector(({ dashboard }: WithDashboard) => dashboard.foodInsightsLastFetchedTimestamp);
  return (
    time !== null && (
      <Text type="small" style={styles.centred}>
        {formatMessage({ id: 'dashboard.bestWorstDays.lastUpdated' }, { date: formatDate(time) })}
      </Text>
    )
  );
}

/** The Home tab: the program on top, and below it the insights into the journal. */
export function DashboardScreen() {
  const navigation = useNavigation();
  const formatMessage = useFormatMessage();
  useUnreadResult();
  const { userInFlareUp } = useUserGroups();
  // Only the exact value 'HB' hides the two stool cards. They are shown for every other value,
  // also if the type is undefined.
  const { programType } = useCurrentProgram();
  // The initialiser function runs on the first render only, so the header and the sheet keep the
  // same `Animated.Value` for as long as the screen is mounted. A new value on each render would
  // lose the position and separate the two.
  const [y] = useState(() => new Animated.Value(0));
  useFreshInsights();

  // Built once as well, so the handlers keep their identity and don't give the children new props
  // on each render. They use the `navigation` object of the first render, so anything that changes
  // between renders must not be read in here.
  const [open] = useState(() => ({
    profile: () => navigation.navigate(ScreenNames.Profile),
    chat: () => navigation.navigate(ScreenNames.ChatStack),
    program: () => navigation.navigate(ScreenNames.ProgramV2),
    settings: () => navigation.navigate(ScreenNames.FoodInsightsSettingsModal),
  }));
  // The cover is 160 high during a flare-up and 320 otherwise. The toolkit lies outside the sheet
  // and the safe area, so it is not part of the sheet's content.
  return (
    <View testID={testConstants.dashboard.viewID} style={styles.page}>
      <PrimaryStatusBar />
      <SafeAreaViewWithInsets edges={['top', 'left', 'right']} style={[styles.page, { backgroundColor: getTheme().colors.primary }]}>
        <DashboardHeader
          title={formatMessage({ id: 'dashboard.yourOverview' })}
          onProfilePress={open.profile}
          onOpenChat={open.chat}
          y={y}
        />
        <SlidingSheet y={y} coverHeight={userInFlareUp ? 160 : 320} cover={<Activities navigateToPrograms={open.program} />}>
          <View style={styles.cards}>
            <LastUpdate />
            <TherapyReportDownloadCard />
            <FoodInsightsList type={InsightTypesEnum.foodOnBestDays} testID="best-food-insights-list" onOpenSettings={open.settings} />
            <FoodInsightsList type={InsightTypesEnum.foodOnWorstDays} testID="worst-food-insights-list" onOpenSettings={open.settings} />
            {programType !== 'HB' && (
              <>
                <StoolRepartitionInsightView />
                <StoolPerDayInsightView />
              </>
            )}
            <StressInsightView />
          </View>
        </SlidingSheet>
      </SafeAreaViewWithInsets>
      <HomeToolkit />
      <AppRatingModal />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  cards: { paddingHorizontal: 16, paddingBottom: 24, gap: 16 },
  centred: { textAlign: 'center' },
});
