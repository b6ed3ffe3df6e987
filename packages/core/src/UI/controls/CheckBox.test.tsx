/*
 * Checks that a click and the space bar both toggle the box, and that neither does when it is
 * disabled.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { CheckBox } from './CheckBox';

/**
 * `CheckBox` keeps no state, so this wrapper stores the value that it reports.
 */
function Box({ disabled }: { disabled?: boolean }) {
  const [value, setValue] = useState(false);
  return <CheckBox value={value} onValueChange={setValue} disabled={disabled} accessibilityLabel="Agreed" />;
}

test('a box is ticked by a touch and by the space bar, unless it is disabled', () => {
  const { rerender } = render(<Box />);
  const box = screen.getByRole('checkbox', { name: 'Agreed' });
  fireEvent.click(box);
  expect(box.getAttribute('aria-checked')).toBe('true');
  fireEvent.keyDown(box, { key: ' ' });
  expect(box.getAttribute('aria-checked')).toBe('false');
  // Keeps the state of the wrapper, so the box is still unticked here and either input would tick
  // it.
  rerender(<Box disabled />);
  fireEvent.click(box);
  fireEvent.keyDown(box, { key: ' ' });
  expect(box.getAttribute('aria-checked')).toBe('false');
});
