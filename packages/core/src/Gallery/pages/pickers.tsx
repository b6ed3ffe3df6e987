/*
 * Shows sliders, a wheel, a calendar and the date and time pickers. The interactive controls on
 * the first page hold their values in separate states, so moving one leaves the others alone. The
 * pickers open from a button through a ref, and their choice is not kept.
 */
import { useRef, useState, type ComponentType } from 'react';

import { TemplateButton } from '../../UI/buttons';
import {
  Calendar,
  CustomDateTimePicker,
  DatePickerRow,
  ProgressBar,
  ScaleSlider,
  Slider,
  Wheel,
  type DateTimePickerHandle,
} from '../../UI/controls';
import { Text } from '../../UI/text';
import { Specimen } from '../Specimen';

/**
 * Months count from zero in JavaScript, so 2 is March: this is 14 March 2025, 18:30 in local time.
 * A fixed day keeps the pages looking the same whenever they are opened.
 */
const day = new Date(2025, 2, 14, 18, 30);

function Controls() {
  const [value, setValue] = useState(2);
  // Starts undefined, so the wheel first shows its state without a selection.
  const [unit, setUnit] = useState<number>();
  // Undefined means not answered yet, which differs from an answer of 0. The slider needs a number
  // either way, so it gets 0 in both cases, and isAnswered tells them apart.
  const [grade, setGrade] = useState<number>();
  // The calendar starts on the fixed day and then follows the user's picks; the date rows above it
  // ignore theirs.
  const [picked, setPicked] = useState(day);
  return (
    <>
      <Specimen name="Slider">
        <Slider label="Bauchweh" value={value} maximum={5} onChange={setValue} valueText={`Stufe ${value}`} />
        <Text>{value}</Text>
      </Specimen>
      <Specimen name="Slider, disabled">
        <Slider label="Lautstärke" value={0.5} maximum={1} step={0.1} disabled />
      </Specimen>
      <Specimen name="ScaleSlider">
        <ScaleSlider label="gar nicht – ohne Pause" maximum={10} value={grade ?? 0} isAnswered={grade !== undefined} onRelease={setGrade} />
      </Specimen>
      <Specimen name="Wheel">
        <Wheel label="Einheit" labels={['Tablette', 'Kapsel', 'Tropfen', 'ml', 'mg', 'Beutel']} selected={unit} onSelect={setUnit} />
      </Specimen>
      <Specimen name="ProgressBar">
        <ProgressBar accessibilityLabel="Fortschritt" progress={0.4} />
      </Specimen>
      <Specimen name="DatePickerRow">
        <DatePickerRow mode="date" onSelectDate={() => undefined} />
        <DatePickerRow mode="date" defaultValue={day} onSelectDate={() => undefined} />
      </Specimen>
      <Specimen name="Calendar">
        <Calendar picked={picked} onPick={setPicked} />
      </Specimen>
    </>
  );
}

/**
 * Opening goes through the handle's show method, and the ref is null before the picker has
 * mounted, hence the optional call. The latest date allowed is 20 March 2025, six days after the
 * initial one, so a date beyond the limit can be tried. The chosen value is dropped, so the date
 * prop stays the same on each opening.
 */
function Picker({ mode }: { mode: 'date' | 'time' }) {
  const picker = useRef<DateTimePickerHandle>(null);
  return (
    <>
      <TemplateButton title="Öffnen" testID="gallery_open" onPress={() => picker.current?.show()} />
      <CustomDateTimePicker ref={picker} mode={mode} date={day} maximumDate={new Date(2025, 2, 20)} onDateSelect={() => undefined} />
    </>
  );
}

export const pickerPages: Record<string, ComponentType> = {
  controls: Controls,
  // The wrapper components fix the mode, since a page is rendered without props.
  date: () => <Picker mode="date" />,
  time: () => <Picker mode="time" />,
};
