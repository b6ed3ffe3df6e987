import { useState } from 'react';

import { Calendar } from './Calendar';
import { type Bounds, onDay, within } from './days';
import { PickerDialog } from './PickerDialog';

interface DateDialogProps extends Bounds {
  value: Date;
  onCancel: () => void;
  /** Called with the picked day, at the time of day of `value`. */
  onPick: (date: Date) => void;
}

export function DateDialog({ value, minimum, maximum, onCancel, onPick }: DateDialogProps) {
  const bounds = { minimum, maximum };
  const [picked, setPicked] = useState(() => within(value, bounds));
  return (
    <PickerDialog
      onCancel={onCancel}
      onConfirm={() => {
        onPick(within(onDay(value, picked), bounds));
      }}
    >
      <Calendar {...bounds} picked={picked} onPick={setPicked} />
    </PickerDialog>
  );
}
