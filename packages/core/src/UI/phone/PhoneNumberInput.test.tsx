import { fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';

import { PhoneNumberInput, type PhoneInputHandle } from '.';
import { InGerman } from '../testing/InGerman';

test('validates a phone number by the rules of the selected country', () => {
  const handle = createRef<PhoneInputHandle>();
  const areValid = (...numbers: string[]) => numbers.map((number) => handle.current?.isValidNumber(number));
  render(<PhoneNumberInput forwardedRef={handle} countrySearchPlaceholder="Land suchen" />, { wrapper: InGerman });
  expect(handle.current?.getCallingCode()).toBe('49');
  expect(areValid('0151 23456789', '151 23456789')).toEqual([true, true]);
  expect(areValid('0151 2345678', '030 1234567', '0151/23456789', '')).toEqual([false, false, false, false]);
  // Invalid, because the app adds the calling code, so these numbers would have two.
  expect(areValid('+49 151 23456789', '0049 151 23456789')).toEqual([false, false]);

  fireEvent.click(screen.getByRole('button', { name: /Deutschland *\+49/ }));
  fireEvent.change(screen.getByPlaceholderText('Land suchen'), { target: { value: 'osterr' } });
  fireEvent.click(screen.getByTestId('country_AT'));
  expect(handle.current?.getCallingCode()).toBe('43');
  expect(areValid('0664 1234567', '0151 23456789')).toEqual([true, false]);
});
