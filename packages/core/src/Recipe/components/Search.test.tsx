/*
 * Checks the clear button of `Search` in a browser-like DOM, with a small parent component that
 * owns the text.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';
import { IntlProvider } from 'react-intl';

import { Search } from './Search';

test('the field is emptied with one touch, as if the user had deleted his text', () => {
  const onClear = jest.fn();
  // `Search` shows the `value` it is given, so only a parent with state can prove that the touch
  // reports an empty text through `onChangeText`.
  function Box() {
    const [query, setQuery] = useState('');
    return <Search clearIcon placeholder="Suchen" value={query} onChangeText={setQuery} onClear={onClear} />;
  }
  render(
    <IntlProvider locale="de">
      <Box />
    </IntlProvider>,
  );
  const field = screen.getByLabelText<HTMLInputElement>('Suchen');
  expect(screen.queryByLabelText('Text löschen')).toBeNull();
  fireEvent.change(field, { target: { value: 'Apfel' } });
  fireEvent.click(screen.getByLabelText('Text löschen'));
  expect(field.value).toBe('');
  expect(onClear).toHaveBeenCalledTimes(1);
});
