import { uses24HourClock } from '@kelvo/platform/device';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { useIntl } from '../../../Language';
import { Wheel } from '../Wheel';
import { isOpen, within, type Bounds } from './days';
import { PickerDialog } from './PickerDialog';

interface TimeDialogProps extends Bounds {
  value: Date;
  onCancel: () => void;
  onPick: (date: Date) => void;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');
const range = (length: number) => Array.from({ length }, (_, value) => value);

function hourLabels(locale: string): string[] {
  return range(24).map((hour) =>
    uses24HourClock() ? twoDigits(hour) : new Date(2024, 0, 1, hour).toLocaleTimeString(locale, { hour: 'numeric', hour12: true }),
  );
}

/** Two wheels. They end where the bounds do, so that no time can be chosen that would not be taken. */
export function TimeDialog({ value, minimum, maximum, onCancel, onPick }: TimeDialogProps) {
  const { locale } = useIntl();
  const bounds = { minimum, maximum };
  /** As far as the hour allows it: a minute that an hour in passing lacks comes back with the next one. */
  const [wanted, setWanted] = useState(() => within(value, bounds));
  const [hourNames] = useState(() => hourLabels(locale));
  const names = new Intl.DisplayNames(locale, { type: 'dateTimeField' });

  const picked = within(wanted, bounds);
  const [hour, minute] = [picked.getHours(), picked.getMinutes()];
  const at = (atHour: number, atMinute: number) => {
    const time = new Date(wanted);
    time.setHours(atHour, atMinute, 0, 0);
    return time;
  };
  const openHours = range(24).filter((each) => isOpen(at(each, 0), at(each + 1, 0), bounds));
  const openMinutes = range(60).filter((each) => isOpen(at(hour, each), at(hour, each + 1), bounds));
  return (
    <PickerDialog
      onCancel={onCancel}
      onConfirm={() => {
        onPick(picked);
      }}
    >
      <View style={styles.wheels}>
        <Wheel
          label={names.of('hour') ?? ''}
          labels={openHours.map((each) => hourNames[each] ?? '')}
          selected={openHours.indexOf(hour)}
          onSelect={(position) => {
            setWanted(at(openHours[position] ?? hour, wanted.getMinutes()));
          }}
          style={styles.wheel}
        />
        <Wheel
          label={names.of('minute') ?? ''}
          labels={openMinutes.map(twoDigits)}
          selected={openMinutes.indexOf(minute)}
          onSelect={(position) => {
            setWanted(at(hour, openMinutes[position] ?? minute));
          }}
          style={styles.wheel}
        />
      </View>
    </PickerDialog>
  );
}

const styles = StyleSheet.create({
  wheels: { flexDirection: 'row', gap: 8 },
  wheel: { flex: 1 },
});
