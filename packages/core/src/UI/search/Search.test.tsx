import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { LanguageProvider, setLanguageFacts } from '../../Language';
import { Search } from './Search';

test('the clear button empties the field and calls `onClear`', async () => {
  setLanguageFacts({ storedLanguage: () => 'de', onboardingDoneOnDate: () => undefined });
  const onClear = jest.fn();
  function Box() {
    const [query, setQuery] = useState('');
    return <Search clearIcon placeholder="Suchen" value={query} onChangeText={setQuery} onClear={onClear} />;
  }
  render(
    <LanguageProvider>
      <Box />
    </LanguageProvider>,
  );
  const field = await screen.findByLabelText<HTMLInputElement>('Suchen');
  expect(screen.queryByLabelText('Text löschen')).toBeNull();
  fireEvent.change(field, { target: { value: 'Apfel' } });
  fireEvent.click(screen.getByLabelText('Text löschen'));
  expect(field.value).toBe('');
  expect(onClear).toHaveBeenCalledTimes(1);
});
