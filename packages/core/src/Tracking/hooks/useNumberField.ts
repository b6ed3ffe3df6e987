import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { updateRefusedNumberActionCreator } from '../trackingActions';
import { type NumberReading, type WithTracking } from '../trackingTypes';

interface NumberField {
  /** The entry's `realmIdString`. */
  entryKey: string;
  /** The entry's number as it is written at first; then the user's own text stays. */
  written: string;
  read: (text: string) => NumberReading;
  onValue: (value: number | null) => void;
}

/**
 * While a field holds a text that can't be read, its entry has no number: the last one that could be read is mostly a mere beginning, as
 * "30" is of "305". The text is kept in the store, since the field is gone when the user turns to another category.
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
