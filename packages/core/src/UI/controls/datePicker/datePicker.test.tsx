/*
 * Drives the date picker and the date row through their rendered German texts and checks which
 * dates they report. The clock stands still at `evening`, which is also the maximum date in
 * several tests. `open` renders a picker and shows its dialog, `press` clicks a text, and the mock
 * `picked` collects the reported dates.
 */
import { setClock } from '@kelvo/platform/clock';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';

import { CustomDateTimePicker, DatePickerRow, type CustomDateTimePickerProps, type DateTimePickerHandle } from '..';
import { InGerman } from '../../testing/InGerman';

const evening = new Date(2025, 2, 14, 18, 30);

// The labels below, such as 'Stunde' and 'Abbrechen', are German, and a picker without a `date`
// starts from this clock.
beforeEach(() => {
  setClock(() => evening.getTime());
  jest.spyOn(navigator, 'language', 'get').mockReturnValue('de-DE');
});
afterEach(() => {
  setClock(null);
});

/**
 * `props` come last, so a test can replace the mode. `show` needs the ref, which is set only once
 * the picker is rendered; it is returned so that a test can open the same picker again.
 */
function open(props: Partial<CustomDateTimePickerProps>) {
  const picker = createRef<DateTimePickerHandle>();
  const picked = jest.fn<void, [Date]>();
  render(<CustomDateTimePicker ref={picker} mode="date" onDateSelect={picked} {...props} />, { wrapper: InGerman });
  const show = () => {
    act(() => picker.current?.show());
  };
  show();
  return { picked, show };
}

/**
 * `getByText` throws unless exactly one element has this text, so a day or year must be unique on
 * the screen.
 */
const press = (name: string) => {
  fireEvent.click(screen.getByText(name));
};
const isOpen = () => screen.queryByTestId('dateTimePickerDialog') !== null;

// Where the clocks change on 30 March, the 17 days from the 14th to the 31st last only 407 hours.
// Adding multiples of 24 hours would give 19:30.
test('keeps the time of day when another day is picked, even after the start of daylight saving time', () => {
  const { picked } = open({});
  press('31');
  press('OK');
  expect(picked.mock.calls).toEqual([[new Date(2025, 2, 31, 18, 30)]]);
});

// The first OK only leads from the day to the time, so nothing may be reported before the second
// one. ArrowDown goes to the later hour, from 18 to 19.
test('reports day and time as one date in datetime mode', () => {
  const { picked } = open({ mode: 'datetime' });
  press('10');
  press('OK');
  expect(picked).not.toHaveBeenCalled();
  expect(screen.getByLabelText('Stunde').getAttribute('aria-valuetext')).toBe('18');
  fireEvent.keyDown(screen.getByLabelText('Stunde'), { key: 'ArrowDown' });
  press('OK');
  expect(picked.mock.calls).toEqual([[new Date(2025, 2, 10, 19, 30)]]);
});

test('picks the time that the wheels show, and offers no time after the maximum date', () => {
  const { picked } = open({ mode: 'time', maximumDate: evening });
  const shown = () => ['Stunde', 'Minute'].map((name) => screen.getByLabelText(name).getAttribute('aria-valuetext')).join(':');
  const turn = (name: string, row: number) => {
    const wheel = screen.getByLabelText(name);
    // A row counts as 40 pixels. Hours start at 0 without a minimum, so row 17 is 17 o'clock.
    wheel.scrollTop = row * 40;
    fireEvent.scroll(wheel);
    return shown();
  };
  expect([turn('Stunde', 17), turn('Minute', 50)]).toEqual(['17:30', '17:50']);
  // The hours end at 18 and, within that hour, the minutes at 30. Hour 23 therefore ends up at 18,
  // and 17:50 becomes 18:30. Turning the minute wheel then replaces the remembered 50 by 30, which
  // is why hour 16 gives 16:30.
  expect([turn('Stunde', 23), turn('Minute', 59), turn('Stunde', 16)]).toEqual(['18:30', '18:30', '16:30']);
  press('OK');
  expect(picked.mock.calls).toEqual([[new Date(2025, 2, 14, 16, 30)]]);
});

test('the arrow keys skip the missing hour in the night in which daylight saving time begins', () => {
  const { picked } = open({ mode: 'time', date: new Date(2025, 2, 30, 3, 30) });
  fireEvent.keyDown(screen.getByLabelText('Stunde'), { key: 'ArrowUp' });
  press('OK');
  // Asks the time zone of the test run: where 2:00 doesn't exist, `Date` yields 3:00 and the wheel
  // must go from 3 to 1. Elsewhere 2 is right.
  const isMissingHere = new Date(2025, 2, 30, 2).getHours() === 3;
  expect(picked.mock.calls).toEqual([[new Date(2025, 2, 30, isMissingHere ? 1 : 2, 30)]]);
});

test('reports nothing when the picker is cancelled', () => {
  const { picked } = open({ mode: 'datetime' });
  press('10');
  press('Abbrechen');
  expect(picked).not.toHaveBeenCalled();
});

// The 14th stays selectable because it begins before 18:30, while the 15th begins after it.
// Pressing the 15th must leave the 13th picked.
test('disables days and months after the maximum date', () => {
  const { picked } = open({ date: new Date(2025, 2, 13, 23, 0), maximumDate: evening });
  expect(screen.getByLabelText<HTMLButtonElement>('April 2025').disabled).toBe(true);
  press('15'); // after the maximum date, so it is disabled
  press('OK');
  expect(picked.mock.lastCall).toEqual([new Date(2025, 2, 13, 23, 0)]);
});

// 29 February becomes the 28th in 2019, which is no leap year. 24 December 2025 would exceed the
// maximum, so the day becomes 14 March, but the time stays 9:00.
test.each([
  ['Februar 2024', new Date(2024, 1, 29, 9), '2019', new Date(2019, 1, 28, 9)],
  ['Dezember 2024', new Date(2024, 11, 24, 9), '2025', new Date(2025, 2, 14, 9)],
])('moves the picked day to the chosen year, within the bounds: from %s', (month, date, year, moved) => {
  const { picked } = open({ date, maximumDate: evening });
  press(month);
  press(year);
  press('OK');
  expect(picked.mock.calls).toEqual([[moved]]);
});

// The 14th at 23:00 would be later than 18:30 on that day, so the time gives way too.
test('reports the maximum date when the picked day at the old time of day would exceed it', () => {
  const { picked } = open({ date: new Date(2025, 2, 13, 23, 0), maximumDate: evening });
  press('14');
  press('OK');
  expect(picked.mock.calls).toEqual([[evening]]);
});

test('starts at the day picked last when it opens again', () => {
  const { show } = open({});
  press('3');
  press('OK');
  show();
  // The text is inside the button, so the pressed state has to be read from an ancestor.
  expect(screen.getByText('3').closest('[aria-pressed]')?.getAttribute('aria-pressed')).toBe('true');
});

// The press on the reset button must not open the picker either.
test('a cleared date row shows its placeholder and does not call onSelectDate', () => {
  const picked = jest.fn();
  render(<DatePickerRow mode="date" defaultValue={evening} deleteButtonImage={{ uri: 'x.png' }} onSelectDate={picked} />, {
    wrapper: InGerman,
  });
  expect(screen.getByText('14. März 2025')).toBeTruthy();
  fireEvent.click(screen.getByLabelText('Zurücksetzen'));
  expect(screen.getByText('Wähle ein Datum')).toBeTruthy();
  expect(picked).not.toHaveBeenCalled();
  expect(isOpen()).toBe(false);
});
