/*
 * Lets a tester enter a program id, pick a day and send both to the server as the program's new
 * start. The id and the date live in local state, and nothing is sent until both are set. A 204
 * answer clears the date and closes the overlay, while another answer is shown in an alert and
 * leaves the input in place for a further try.
 */
import { alert } from '@kelvo/platform/alerts';
import { getTheme } from '@kelvo/theme';
import { useRef, useState } from 'react';

import { patchProgramStart } from '../../Api';
import { TemplateButton } from '../../UI/buttons';
import { CustomDateTimePicker, type DateTimePickerHandle } from '../../UI/controls';
import { Text } from '../../UI/text';
import { DebugOverlay } from './DebugOverlay';

/**
 * getMonth counts from zero, hence the + 1: March is 2 and is written as 3, without a leading
 * zero.
 */
const written = (date: Date) => [date.getDate(), date.getMonth() + 1, date.getFullYear()].join('.');

/** Moves the first day of a program. */
export function StartDateOverlay({ isVisible, close }: { isVisible: boolean; close: () => void }) {
  const [programId, setProgramId] = useState('');
  const [date, setDate] = useState<Date>();
  const picker = useRef<DateTimePickerHandle>(null);
  // Clears the date but not the program id, which stays filled in while the component remains
  // mounted.
  const leave = () => {
    setDate(undefined);
    close();
  };
  const update = async (start: Date) => {
    const { status, data } = await patchProgramStart(programId, start.toISOString());
    if (status === 204) {
      leave();
      alert('Success', 'Updated program');
    } else {
      alert('Error', JSON.stringify(data));
    }
  };
  return (
    <DebugOverlay
      isVisible={isVisible}
      label="Program Id"
      inputMode="numeric"
      testID="debug_program_id"
      value={programId}
      onChangeText={setProgramId}
      updateTitle="Update"
      update={() => {
        if (programId && date) {
          void update(date).catch(() => undefined); // the overlay stays open with the user's input
        }
      }}
      close={leave}
    >
      {date && <Text style={{ color: getTheme().colors.white }}>{written(date)}</Text>}
      <TemplateButton title="Select date" testID="debug_select_date" onPress={() => picker.current?.show()} />
      <CustomDateTimePicker ref={picker} mode="date" onDateSelect={setDate} />
    </DebugOverlay>
  );
}
