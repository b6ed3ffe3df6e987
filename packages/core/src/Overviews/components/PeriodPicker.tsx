import { getChangeOverTimeForDate } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useIntl } from '../../Language';
import { lastJournalDay } from '../../Tracking';
import { Button } from '../../UI/buttons';
import { CustomDateTimePicker, type DateTimePickerHandle } from '../../UI/controls';
import { Icon } from '../../UI/icons';
import { Text } from '../../UI/text';
import { getNeighbouringDay, getPeriod, isNextButtonEnabled, sameDayHere } from '../model/periods';
import { getSelectedDayFromStateSelector, updateSelectedDayActionCreator } from '../overviewsSlice';
import { type OverviewsEnum } from '../overviewsTypes';
import { useToday } from './useToday';

/** The shown day, week or month, between arrows to the previous and the next one. A tap on it opens a date picker. */
export function PeriodPicker({ overview }: { overview: OverviewsEnum }) {
  const { colors, fonts } = getTheme();
  const { formatDate, formatMessage } = useIntl();
  const dispatch = useDispatch();
  const picker = useRef<DateTimePickerHandle>(null);
  const today = useToday();
  const lastDay = lastJournalDay(today);
  const selectedDay = useSelector(getSelectedDayFromStateSelector);

  const textOf = (day: Date) =>
    overview === 'daily'
      ? formatDate(day, { dateStyle: 'long' })
      : getPeriod(overview, day)
          .map((end) => formatDate(end, { year: 'numeric', month: '2-digit', day: '2-digit' }))
          .join(' - ');
  const select = (day: Date) => {
    dispatch(updateSelectedDayActionCreator(day));
  };
  // False after a change of the time zone: `selectedDay` is then no longer the start of a journal day, and no arrow would lead to today.
  const isStart = getChangeOverTimeForDate(selectedDay).getTime() === selectedDay.getTime();
  useEffect(() => {
    if (!isStart) {
      dispatch(updateSelectedDayActionCreator(sameDayHere(selectedDay, today)));
    }
  }, [isStart, selectedDay, today, dispatch]);
  const arrow = (direction: 1 | -1) => {
    const isEnabled = direction === -1 || isNextButtonEnabled(selectedDay, lastDay);
    const neighbour = getNeighbouringDay(overview, selectedDay, direction);
    return (
      <Button
        accessibilityLabel={formatMessage({ id: direction === 1 ? 'overview.later' : 'overview.earlier' }, { period: textOf(neighbour) })}
        disabled={!isEnabled}
        onPress={() => {
          select(neighbour);
        }}
        style={[styles.arrow, !isEnabled && styles.disabled]}
      >
        <Icon name={direction === 1 ? 'chevronRight' : 'chevronLeft'} color={colors.white} />
      </Button>
    );
  };
  return (
    <View style={styles.row}>
      {arrow(-1)}
      {/* Screen readers announce the new date after an arrow was pressed. */}
      <View aria-live="polite" style={styles.shown}>
        <Button onPress={() => picker.current?.show()} style={styles.date}>
          <Text numberOfLines={3} maxFontSizeMultiplier={1.2} style={[styles.text, { color: colors.white, fontFamily: fonts.semibold }]}>
            {textOf(selectedDay)}
          </Text>
        </Button>
      </View>
      {arrow(1)}
      {/* The picker keeps the time of `date`. If that was before 04:00, the picked date would belong to the previous journal day. */}
      <CustomDateTimePicker
        ref={picker}
        mode="date"
        date={today}
        maximumDate={lastDay}
        onDateSelect={(date) => {
          select(getChangeOverTimeForDate(date));
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', minHeight: 44, paddingHorizontal: 4 },
  arrow: { width: 48, height: 44 },
  disabled: { opacity: 0.5 },
  // Digits of equal width: otherwise, the dots between them are hard to see.
  text: { fontVariant: ['tabular-nums'], textAlign: 'center' },
  shown: { flex: 1 },
  date: { flexGrow: 1, minHeight: 44 },
});
