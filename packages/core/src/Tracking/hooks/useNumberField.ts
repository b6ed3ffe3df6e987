import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { updateRefusedNumberActionCreator } from '../trackingActions';
import { type NumberReading, type WithTracking } from '../trackingTypes';

interface NumberField {
  /** The entry's `realmIdString`. */
  entryKey: string;
  /** The initial text: the entry's formatted number. Afterwards the field keeps the text that the user types. */
  written: string;
  read: (text: string) => NumberReading;
  onValue: (value: number | null) => void;
}

/**
 * While the text of a number field is invalid, its entry has no value: the last valid number is usually just the beginning of the text,
 * such as "30" of "305". The store keeps the invalid text, because the field is unmounted when the user switches to another category.
 */
export function useNumberField({ entryKey, written, read, onValue }: NumberField) {
  const dispatch = useDispatch();
  const refused = useSelector(({ tracking }: WithTracking) => tracking.refusedNumbers[entryKey]);
  const [text, setText] = useState(refused?.text ?? written);
  const onChangeText = (typed: string) => {
    const { value, problem } = read(typed);
    setText(typed);
    onValue(value);
    dispatch(updateRefusedNumberActionCreator(entryKey, problem && { text: typed, problem }));
  };
  return { value: text, onChangeText, 'aria-invalid': !!refused };
}
