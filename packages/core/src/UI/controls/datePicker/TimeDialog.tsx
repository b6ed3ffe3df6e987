/*
 * Keeps the chosen time as a draft: turning a wheel changes only `wanted`, and the caller hears of
 * it on confirmation.
 */
import { useState } from 'react';

import { type Bounds, within } from './days';
import { PickerDialog } from './PickerDialog';
import { TimeWheels } from './TimeWheels';

interface TimeDialogProps extends Bounds {
  value: Date;
  onCancel: () => void;
  onPick: (date: Date) => void;
}

export function TimeDialog({ value, minimum, maximum, onCancel, onPick }: TimeDialogProps) {
  const bounds = { minimum, maximum };
  const [wanted, setWanted] = useState(() => within(value, bounds));
  return (
    <PickerDialog
      onCancel={onCancel}
      onConfirm={() => {
        // With a maximum of 18:30, turning 17:50 to hour 18 leaves 18:50 in `wanted`; this reports
        // 18:30.
        onPick(within(wanted, bounds));
      }}
    >
      <TimeWheels {...bounds} value={wanted} onChange={setWanted} />
    </PickerDialog>
  );
}
