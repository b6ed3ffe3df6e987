/*
 * Draws the journal: a header with the title, the tabs and the period picker, and below it the
 * overview of the selected tab. The tab is local state that the picker and the content share,
 * while the selected day is in the `overviews` slice, so it survives a change of tab. Only one
 * overview is mounted at a time and loses its own component state when another is chosen.
 */
import { APPBAR_HEIGHT, getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { NAVIGATION_TOP_BAR_HEIGHT } from '../../Charts/card';
import { useFormatMessage } from '../../Language';
import { navigate, ScreenNames } from '../../Routes';
import { PrimaryStatusBar, useInsets } from '../../UI/layouts';
import { Text } from '../../UI/text';
import { DailyOverview } from '../components/day/DailyOverview';
import { MonthlyOverview } from '../components/MonthlyOverview';
import { OverviewTabs } from '../components/OverviewTabs';
import { PeriodPicker } from '../components/PeriodPicker';
import { ProgramTypeProvider } from '../components/ProgramTypeProvider';
import { WeeklyOverview } from '../components/WeeklyOverview';

import { OverviewsEnum } from '../overviewsTypes';

/**
 * Outside the component, so that `DailyOverview` gets the same function on every render.
 */
const presentTracking = () => {
  navigate(ScreenNames.TrackingModal);
};

/** The journal: what was tracked on a day, in a week or in a month. */
export function TrackingOverviews() {
  const { colors, fonts } = getTheme();
  // Used as padding inside the coloured view, so that the primary colour also fills the area
  // behind the status bar.
  const { top } = useInsets();
  const formatMessage = useFormatMessage();
  const [selectedOverviews, setSelectedOverviews] = useState<OverviewsEnum>(OverviewsEnum.daily);
  return (
    <View style={styles.screen}>
      <PrimaryStatusBar />
      <View style={{ backgroundColor: colors.primary, paddingTop: top }}>
        <View style={styles.header}>
          <View style={styles.title}>
            <Text accessibilityRole="header" style={{ color: colors.white, fontFamily: fonts.semibold }}>
              {formatMessage({ id: 'overview.overviewTitle' })}
            </Text>
          </View>
          <OverviewTabs selected={selectedOverviews} onSelect={setSelectedOverviews} />
          <PeriodPicker overview={selectedOverviews} />
        </View>
      </View>
      {selectedOverviews === 'daily' && (
        <ProgramTypeProvider>
          {(programType) => <DailyOverview programType={programType} presentTrackingScreen={presentTracking} />}
        </ProgramTypeProvider>
      )}
      {selectedOverviews === 'weekly' && <WeeklyOverview />}
      {selectedOverviews === 'monthly' && <MonthlyOverview />}
    </View>
  );
}

/**
 * `title` is positioned absolutely and takes no space, so the top padding of `header` keeps the
 * tabs below it. The title's box reaches 4 units into them; change both offsets from
 * `APPBAR_HEIGHT` together.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  // Not a fixed height: with large text, the dates of a week take two lines.
  header: { minHeight: NAVIGATION_TOP_BAR_HEIGHT, paddingTop: APPBAR_HEIGHT - 16 },
  title: { position: 'absolute', top: 0, left: 0, right: 0, height: APPBAR_HEIGHT - 12, alignItems: 'center', justifyContent: 'center' },
});
