import { now } from '@kelvo/platform/clock';
import { useImperativeHandle, useState, type Ref } from 'react';

import { useFormatMessage } from '../../../Language';
import { Layer } from '../../modals/Layer';
import { DateDialog } from './DateDialog';
import { TimeDialog } from './TimeDialog';

export interface DateTimePickerHandle {
  show: () => void;
}

export interface CustomDateTimePickerProps {
  ref?: Ref<DateTimePickerHandle>;
  /** The date shown when the picker first opens. Later it starts at the date picked last, and changes of this prop are ignored. */
  date?: Date;
  mode: 'date' | 'time' | 'datetime';
  maximumDate?: Date;
  minimumDate?: Date;
  onDateSelect: (date: Date) => void;
}

/** Invisible until `show()` is called. In datetime mode the user picks first the day, then the time, and both are reported as one date. */
export function CustomDateTimePicker({ ref, date, mode, maximumDate, minimumDate, onDateSelect }: CustomDateTimePickerProps) {
  const formatMessage = useFormatMessage();
  const [value, setValue] = useState(() => date ?? now());
  const [step, setStep] = useState<'date' | 'time'>();
  useImperativeHandle(
    ref,
    () => ({
      show: () => {
        setStep(mode === 'time' ? 'time' : 'date');
      },
    }),
    [mode],
  );

  const cancel = () => {
    setStep(undefined);
  };
  const finish = (picked: Date) => {
    setValue(picked);
    setStep(undefined);
    onDateSelect(picked);
  };
  const shared = { value, minimum: minimumDate, maximum: maximumDate, onCancel: cancel };
  return (
    <>
      <Layer isVisible={step === 'date'} onBack={cancel} label={formatMessage({ id: '_common.selectDate' })}>
        <DateDialog
          {...shared}
          onPick={(picked) => {
            if (mode === 'datetime') {
              setValue(picked);
              setStep('time');
            } else {
              finish(picked);
            }
          }}
        />
      </Layer>
      <Layer isVisible={step === 'time'} onBack={cancel} label={formatMessage({ id: '_common.selectTime' })}>
        <TimeDialog {...shared} onPick={finish} />
      </Layer>
    </>
  );
}
