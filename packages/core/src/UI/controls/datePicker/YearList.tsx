/*
 * Shows a grid of years, three to a row, and reports the pressed one through `onPick`. The bounds
 * decide which years exist, and the list scrolls so that the current `year` is in view when it
 * appears.
 */
import { now } from '@kelvo/platform/clock';
import { getTheme } from '@kelvo/theme';
import { useLayoutEffect, useRef } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { Touchable } from '../../buttons/Touchable';
import { Text } from '../../text';
import { type Bounds } from './days';

const ROW = 44;
const PER_ROW = 3;
const HEIGHT = 280;

/** The latest year comes first, so that the years around today are near the top, and years of birth further down. */
export function YearList({ minimum, maximum, year, onPick }: Bounds & { year: number; onPick: (year: number) => void }) {
  const { colors, fonts } = getTheme();
  const list = useRef<ScrollView>(null);
  // Without a maximum the list ends ten years from now. Without a minimum it reaches 120 years
  // back from its last year, which makes 121 entries.
  const last = maximum?.getFullYear() ?? now().getFullYear() + 10;
  const first = minimum?.getFullYear() ?? last - 120;
  const years = Array.from({ length: last - first + 1 }, (_, index) => last - index);

  // A layout effect runs before the browser paints, so the list doesn't first appear at its top
  // and then jump.
  useLayoutEffect(() => {
    // Puts the middle of the year's row at the middle of the list. With `last` 2035 and `year`
    // 1990, the row is 45 / 3 = 15 and the offset 660 - 140 + 22 = 542. This relies on `ROW` and
    // `HEIGHT` also being used in the styles.
    const row = Math.floor((last - year) / PER_ROW);
    list.current?.scrollTo({ y: row * ROW - HEIGHT / 2 + ROW / 2, animated: false });
  }, [last, year]);

  return (
    <ScrollView ref={list} style={styles.list} contentContainerStyle={styles.years}>
      {years.map((each) => {
        const state: object = { 'aria-pressed': each === year };
        return (
          <Touchable
            key={each}
            {...state}
            onPress={() => {
              onPick(each);
            }}
            style={styles.year}
          >
            <Text
              style={{
                color: each === year ? colors.primaryDark : colors.black,
                fontFamily: each === year ? fonts.semibold : fonts.regular,
              }}
            >
              {each}
            </Text>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  list: { height: HEIGHT },
  years: { flexDirection: 'row', flexWrap: 'wrap' },
  year: { width: `${100 / PER_ROW}%`, height: ROW, alignItems: 'center', justifyContent: 'center' },
});
