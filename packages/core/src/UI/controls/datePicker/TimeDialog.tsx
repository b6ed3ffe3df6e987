import { uses24HourClock } from '@kelvo/platform/device';
import { useState } from 'react';
import { useIntl } from 'react-intl';
import { StyleSheet, View } from 'react-native';

import { Wheel } from '../Wheel';
import { within, type Bounds } from './days';
import { PickerDialog } from './PickerDialog';

interface TimeDialogProps extends Bounds {
  value: Date;
  onCancel: () => void;
  onPick: (date: Date) => void;
}

const twoDigits = (value: number) => String(value).padStart(2, '0');
const minutes = Array.from({ length: 60 }, (_, minute) => twoDigits(minute));

function hourLabels(locale: string): string[] {
  return Array.from({ length: 24 }, (_, hour) =>
    uses24HourClock() ? twoDigits(hour) : new Date(2024, 0, 1, hour).toLocaleTimeString(locale, { hour: 'numeric', hour12: true }),
  );
}

/** Two wheels. A time out of bounds turns back to the nearest one that is allowed. */
export function TimeDialog({ value, minimum, maximum, onCancel, onPick }: TimeDialogProps) {
  const { locale } = useIntl();
  const [picked, setPicked] = useState(() => within(value, { minimum, maximum }));
  const [hours] = useState(() => hourLabels(locale));
  const names = new Intl.DisplayNames(locale, { type: 'dateTimeField' });

  const set = (hour: number, minute: number) => {
    const next = new Date(picked);
    next.setHours(hour, minute, 0, 0);
    setPicked(within(next, { minimum, maximum }));
  };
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
          labels={hours}
          selected={picked.getHours()}
          onSelect={(hour) => {
            set(hour, picked.getMinutes());
          }}
          style={styles.wheel}
        />
        <Wheel
          label={names.of('minute') ?? ''}
          labels={minutes}
          selected={picked.getMinutes()}
          onSelect={(minute) => {
            set(picked.getHours(), minute);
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
