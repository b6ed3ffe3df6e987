/*
 * Renders one short document and checks the elements, the texts and the link that come out of it.
 */
import { markdownStyles } from '@kelvo/theme';
import { fireEvent, render, screen } from '@testing-library/react';

import { Markdown } from '.';

/**
 * The list starts at 7 to show that its numbers are kept, and the second link has an address that
 * must not become pressable.
 */
const text = `# Datenschutz

Ein *kurzer* Absatz mit **Gewicht** & Zeichen <b>x</b>.

7. Sicherheit
8. Rechte
   - Auskunft

Schreib an [uns](mailto:hallo@kelvo.example) oder [nicht](javascript:alert(1)).`;

test('renders headings, list numbers and safe links, and never runs HTML or scripts', () => {
  const onLinkPress = jest.fn();
  const { container } = render(
    <Markdown styles={markdownStyles()} onLinkPress={onLinkPress}>
      {text}
    </Markdown>,
  );
  expect(screen.getByRole('heading', { level: 1 }).textContent).toBe('Datenschutz');
  // The text of an outer item includes its nested list, so "Auskunft" appears twice: within
  // "8.RechteAuskunft" and as an item of its own.
  expect(screen.getAllByRole('listitem').map((item) => item.textContent)).toEqual(['7.Sicherheit', '8.RechteAuskunft', 'Auskunft']);
  expect(container.textContent).toContain('Ein kurzer Absatz mit Gewicht & Zeichen <b>x</b>.');
  expect(container.querySelector('b')).toBeNull();

  const links = screen.getAllByRole('link');
  expect(links.map((link) => link.textContent)).toEqual(['uns']);
  fireEvent.click(links[0] as HTMLElement);
  expect(onLinkPress).toHaveBeenCalledWith('mailto:hallo@kelvo.example');
});
