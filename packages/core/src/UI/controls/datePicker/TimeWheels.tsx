import { twoDigits } from '@kelvo/app-config/dates';
import { uses24HourClock } from '@kelvo/platform/device';
import { StyleSheet, View } from 'react-native';

import { useIntl } from '../../../Language';
import { Wheel } from '../Wheel';
import { type Bounds, isOpen, within } from './days';

interface TimeWheelsProps extends Bounds {
  /** May lie outside of the bounds: the wheels then show the nearest allowed time, but the minute is kept for other hours. */
  value: Date;
  onChange: (date: Date) => void;
}

const range = (length: number) => Array.from({ length }, (_, value) => value);

function hourLabels(locale: string): string[] {
  return range(24).map((hour) =>
    uses24HourClock() ? twoDigits(hour) : new Date(2024, 0, 1, hour).toLocaleTimeString(locale, { hour: 'numeric', hour12: true }),
  );
}

/** Two wheels for hour and minute. They offer only times within the bounds. */
export function TimeWheels({ value, minimum, maximum, onChange }: TimeWheelsProps) {
  const { locale } = useIntl();
  const bounds = { minimum, maximum };
  const hourNames = hourLabels(locale);
  const names = new Intl.DisplayNames(locale, { type: 'dateTimeField' });

  const picked = within(value, bounds);
  const [hour, minute] = [picked.getHours(), picked.getMinutes()];
  const at = (atHour: number, atMinute: number) => {
    const time = new Date(value);
    time.setHours(atHour, atMinute, 0, 0);
    return time;
  };
  // When daylight saving time begins, one hour doesn't exist. Date turns it into the next hour, so the arrow keys could not get past it.
  const hours = range(24).filter((each) => at(each, 0).getHours() === each);
  const openHours = hours.filter((each) => isOpen(at(each, 0), at(each + 1, 0), bounds));
  const openMinutes = range(60).filter((each) => isOpen(at(hour, each), at(hour, each + 1), bounds));
  return (
    <View style={styles.wheels}>
      <Wheel
        label={names.of('hour') ?? ''}
        labels={openHours.map((each) => hourNames[each] ?? '')}
        selected={openHours.indexOf(hour)}
        onSelect={(position) => {
          onChange(at(openHours[position] ?? hour, value.getMinutes()));
        }}
        style={styles.wheel}
      />
      <Wheel
        label={names.of('minute') ?? ''}
        labels={openMinutes.map(twoDigits)}
        selected={openMinutes.indexOf(minute)}
        onSelect={(position) => {
          onChange(at(hour, openMinutes[position] ?? minute));
        }}
        style={styles.wheel}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', gap: 8 },
  wheel: { flex: 1 },
});
