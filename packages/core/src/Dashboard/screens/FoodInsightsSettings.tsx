/*
 * Lets the user choose the filters and the time frame for the food insights. All controls edit a
 * draft in the component state, which starts as a copy of the reference to the stored options and
 * is replaced, never mutated. Saving dispatches the whole draft and goes back, while cancelling
 * only goes back and so drops it. The time frames exclude one another, and the two date rows
 * appear only while the custom one is active.
 */
import { writeDate } from '@kelvo/app-config/dates';
import { now } from '@kelvo/platform/clock';
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useStore } from 'react-redux';

import { useFormatMessage } from '../../Language';
import { Button } from '../../UI/buttons';
import { CustomDateTimePicker, type DateTimePickerHandle, Switch } from '../../UI/controls';
import { Icon } from '../../UI/icons';
import { PrimaryStatusBar } from '../../UI/layouts';
import { Text } from '../../UI/text';
import { FoodInsightsSettingsHeader } from '../components/FoodInsightsSettingsHeader';
import { updateFoodInsightsSettings, type WithDashboard } from '../dashboardSlice';
import { getFoodInsightsFilterOptions, getFoodInsightsTimeframeOptions } from '../model/insightTexts';
import { daysBefore } from '../model/timeFrames';

/**
 * Spread before the chosen flag is set, so that exactly one time frame is active after a press. If
 * `isAllTimeActive` was true and the last 7 days are pressed, all four become false first and then
 * `isLast7DaysActive` becomes true. A further time frame needs its flag here, or it would stay
 * active next to the others.
 */
const noTimeFrame = { isAllTimeActive: false, isLast30DaysActive: false, isLast7DaysActive: false, isCustomTimeFrameActive: false };

/** The settings for the foods of the best and the worst days. Changes apply only after the user has saved them. */
export function FoodInsightsSettings() {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const dispatch = useDispatch();
  const store = useStore<WithDashboard>();
  // The store is read once, on the first render, and not subscribed to. A later change of the
  // stored options therefore neither renders this screen again nor overwrites what the user has
  // already changed.
  const [settings, setSettings] = useState(() => store.getState().dashboard.foodInsightsOptions);
  const { colors } = getTheme();
  // Merges into the latest draft and not into the one of this render, so that several changes in a
  // row don't undo each other.
  const change = (changes: Partial<typeof settings>) => setSettings((present) => ({ ...present, ...changes }));
  // The dates stay in the draft while another time frame is active. They are saved with it and are
  // there again when the user returns to the custom time frame.
  const { start, end } = settings;
  const line = { borderColor: colors.ultraLightGrey, backgroundColor: colors.white };
  // The date rows keep the start from passing the end. The start can't be picked later than the
  // end, and the end not later than yesterday. An end on or before the start is accepted but moves
  // the start to the day before: with the start on 13 March, picking 10 March as the end makes the
  // start 9 March. Both dates go into one `change`, so the draft never holds the new end with the
  // old start.
  return (
    <View style={[styles.screen, { backgroundColor: colors.greyBg }]}>
      <PrimaryStatusBar />
      <FoodInsightsSettingsHeader
        title={formatMessage({ id: 'dashboard.bestWorstDays.settings' })}
        leftText={formatMessage({ id: '_common.cancel' })}
        onLeftPress={() => navigation.goBack()}
        rightText={formatMessage({ id: '_common.save' })}
        onRightPress={() => {
          // Passes on the complete options, including those the user has not touched.
          dispatch(updateFoodInsightsSettings(settings));
          navigation.goBack();
        }}
      />
      <ScrollView testID="food_insights_settings" contentContainerStyle={styles.content}>
        <SectionTitle text={formatMessage({ id: 'dashboard.bestWorstDays.settings.filtering' })} />
        {getFoodInsightsFilterOptions().map(({ id, title, flag }) => (
          <View key={id} style={[styles.row, line]}>
            <Text style={styles.text}>{formatMessage(title)}</Text>
            <Switch
              testID={`food_insights_${id}`}
              accessibilityLabel={formatMessage(title)}
              value={settings[flag]}
              onValueChange={(value) => change({ [flag]: value })}
            />
          </View>
        ))}
        <Text type="small" style={[styles.explanation, { color: colors.darkGrey }]}>
          {formatMessage({ id: 'dashboard.bestWorstDays.settings.previousDayExplanation' })}
        </Text>
        <SectionTitle text={formatMessage({ id: 'dashboard.bestWorstDays.settings.timeFrame' })} />
        <View role="radiogroup">
          {getFoodInsightsTimeframeOptions().map(({ id, title, flag }) => (
            <FoodInsightsSettingsTimeframeItem
              key={id}
              testID={`food_insights_${id}`}
              title={formatMessage(title)}
              isActive={settings[flag]}
              onPress={() => change({ ...noTimeFrame, [flag]: true })}
            />
          ))}
        </View>
        {settings.isCustomTimeFrameActive && (
          <>
            <DateRow
              testID="food_insights_start"
              title={formatMessage({ id: 'dashboard.bestWorstDays.settings.start' })}
              date={start}
              latest={end}
              onPick={(date) => change({ start: date })}
            />
            <DateRow
              testID="food_insights_end"
              title={formatMessage({ id: 'dashboard.bestWorstDays.settings.end' })}
              date={end}
              latest={daysBefore(now(), 1)}
              onPick={(date) => change({ end: date, ...(date <= start && { start: daysBefore(date, 1) }) })}
            />
          </>
        )}
      </ScrollView>
    </View>
  );
}

function SectionTitle({ text }: { text: string }) {
  const { colors, fonts } = getTheme();
  return (
    <Text accessibilityRole="header" style={[styles.section, { color: colors.darkGrey, fontFamily: fonts.semibold }]}>
      {text}
    </Text>
  );
}

interface TimeframeItemProps {
  title: string;
  isActive: boolean;
  testID: string;
  onPress: () => void;
}

/**
 * One option of the radio group. Pressing the active option sets the same flag again, so an option
 * can't be switched off, only replaced by another.
 */
function FoodInsightsSettingsTimeframeItem({ title, isActive, testID, onPress }: TimeframeItemProps) {
  const { colors } = getTheme();
  // Typed as `object` so that spreading it adds no known props: TypeScript then doesn't compare
  // `role` and `aria-checked` with the props of `Button`.
  const radio: object = { role: 'radio', 'aria-checked': isActive };
  return (
    <Button
      {...radio}
      testID={testID}
      onPress={onPress}
      style={[styles.row, { borderColor: colors.ultraLightGrey, backgroundColor: colors.white }]}
    >
      <Text style={styles.text}>{title}</Text>
      {isActive && <Icon name="correct" size={20} color={colors.primary} />}
    </Button>
  );
}

interface DateRowProps {
  title: string;
  date: Date;
  /**
   * The last day that can be picked, passed to the picker as its maximum.
   */
  latest: Date;
  testID: string;
  onPick: (date: Date) => void;
}

/**
 * Shows a date as a button that opens the picker. The row keeps no date of its own: a pick goes to
 * `onPick`, and the new date comes back through `date`.
 */
function DateRow({ title, date, latest, testID, onPick }: DateRowProps) {
  const { colors } = getTheme();
  // The picker is opened through this handle and not through a prop. The handle is null while no
  // picker is mounted, and a press then does nothing.
  const picker = useRef<DateTimePickerHandle>(null);
  // The pattern and the locale are fixed, so 9 March 2026 reads 03/09/26 in every app language.
  const text = writeDate(date, 'MM/DD/YY', 'en');
  return (
    <View style={[styles.row, { borderColor: colors.ultraLightGrey, backgroundColor: colors.white }]}>
      <Text style={styles.text}>{title}</Text>
      <Button testID={testID} accessibilityLabel={`${title}: ${text}`} style={styles.date} onPress={() => picker.current?.show()}>
        <Text style={{ color: colors.primary }}>{text}</Text>
      </Button>
      {/* The picker reads `date` only when it is mounted. The key remounts it when `date` is changed from outside. */}
      <CustomDateTimePicker key={date.getTime()} ref={picker} mode="date" date={date} maximumDate={latest} onDateSelect={onPick} />
    </View>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { paddingBottom: 32 },
  section: { fontSize: 14, lineHeight: 20, paddingHorizontal: 16, paddingTop: 24, paddingBottom: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 52, paddingHorizontal: 16, borderBottomWidth: 1 },
  text: { flex: 1, fontSize: 16, lineHeight: 22 },
  explanation: { paddingHorizontal: 16, paddingTop: 12 },
  date: { minHeight: 44, justifyContent: 'center' },
});
