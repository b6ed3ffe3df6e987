import { now } from '@kelvo/platform/clock';
import { getTheme } from '@kelvo/theme';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIntl } from '../../../Language';
import { Touchable } from '../../buttons/Touchable';
import { Icon } from '../../icons';
import { Text } from '../../text';
import { type Bounds, inMonth, isDaySelectable, isSameDay, weeksOf, within } from './days';
import { YearList } from './YearList';

interface CalendarProps extends Bounds {
  picked: Date;
  onPick: (day: Date) => void;
}

/** Shows a month to pick a day from, at first the month of `picked`. A tap on the month's name opens the list of years. */
export function Calendar({ picked, onPick, ...bounds }: CalendarProps) {
  const { colors, fonts } = getTheme();
  const { locale } = useIntl();
  const [month, setMonth] = useState(picked);
  const [isChoosingYear, setChoosingYear] = useState(false);

  const monthName = (date: Date) => date.toLocaleDateString(locale, { month: 'long', year: 'numeric' });
  const arrow = (step: 1 | -1) => {
    const target = inMonth(month, month.getFullYear(), month.getMonth() + step);
    const nearest = new Date(target.getFullYear(), target.getMonth() + (step === 1 ? 0 : 1), step === 1 ? 1 : 0);
    const isOpen = isDaySelectable(nearest, bounds);
    return (
      <Touchable
        disabled={!isOpen}
        accessibilityLabel={monthName(target)}
        onPress={() => {
          setMonth(target);
        }}
        style={[styles.arrow, !isOpen && styles.closed]}
      >
        <Icon name={step === 1 ? 'chevronRight' : 'chevronLeft'} color={colors.darkGrey} />
      </Touchable>
    );
  };
  const opensYears: object = { 'aria-expanded': isChoosingYear };
  return (
    <View>
      <View style={styles.head}>
        {arrow(-1)}
        <Touchable
          {...opensYears}
          onPress={() => {
            setChoosingYear(!isChoosingYear);
          }}
          style={styles.title}
        >
          <Text style={{ flexShrink: 1, fontFamily: fonts.semibold, color: colors.black }}>{monthName(month)}</Text>
          <Icon name="chevronDown" size={16} color={colors.darkGrey} />
        </Touchable>
        {arrow(1)}
      </View>
      {isChoosingYear ? (
        <YearList
          {...bounds}
          year={month.getFullYear()}
          onPick={(year) => {
            const moved = within(inMonth(picked, year, month.getMonth()), bounds);
            onPick(moved); // otherwise "OK" would return the old year
            setMonth(moved);
            setChoosingYear(false);
          }}
        />
      ) : (
        <MonthDays month={month} picked={picked} bounds={bounds} onPick={onPick} />
      )}
    </View>
  );
}

function MonthDays({ month, picked, bounds, onPick }: { month: Date; picked: Date; bounds: Bounds; onPick: (day: Date) => void }) {
  const { colors, fonts } = getTheme();
  const { locale } = useIntl();
  const weeks = weeksOf(month.getFullYear(), month.getMonth());
  const today = now();
  return (
    <View style={styles.month}>
      <View aria-hidden style={styles.week}>
        {/* 1 January 2024 was a Monday. */}
        {Array.from({ length: 7 }, (_, index) => new Date(2024, 0, index + 1)).map((weekday) => (
          <Text key={weekday.getDay()} type="small" maxFontSizeMultiplier={1} style={[styles.weekday, { color: colors.darkGrey }]}>
            {weekday.toLocaleDateString(locale, { weekday: 'short' })}
          </Text>
        ))}
      </View>
      {weeks.map((days, week) => (
        <View key={week} style={styles.week}>
          {days.map((day, index) => {
            if (!day) {
              return <View key={index} style={styles.cell} />;
            }
            const isPicked = isSameDay(day, picked);
            const isToday = isSameDay(day, today);
            const isOpen = isDaySelectable(day, bounds);
            const state: object = { 'aria-pressed': isPicked, 'aria-current': isToday ? 'date' : undefined };
            return (
              <Touchable
                key={index}
                {...state}
                disabled={!isOpen}
                accessibilityLabel={day.toLocaleDateString(locale, { dateStyle: 'full' })}
                onPress={() => {
                  onPick(day);
                }}
                style={styles.cell}
              >
                <View style={[styles.day, isPicked && { backgroundColor: colors.primaryDark }, !isOpen && styles.closed]}>
                  <Text
                    maxFontSizeMultiplier={1}
                    style={{
                      color: isPicked ? colors.white : isToday ? colors.primaryDark : colors.black,
                      fontFamily: isPicked || isToday ? fonts.semibold : fonts.regular,
                    }}
                  >
                    {day.getDate()}
                  </Text>
                </View>
              </Touchable>
            );
          })}
        </View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  title: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  // Always room for six weeks, so that the buttons below don't move when the month changes.
  month: { minHeight: 7 * 40 },
  week: { flexDirection: 'row' },
  weekday: { flex: 1, height: 40, lineHeight: 40, textAlign: 'center' },
  cell: { flex: 1, height: 40, alignItems: 'center', justifyContent: 'center' },
  day: { width: 38, maxWidth: '100%', height: 38, borderRadius: 19, alignItems: 'center', justifyContent: 'center' },
  closed: { opacity: 0.3 },
});
