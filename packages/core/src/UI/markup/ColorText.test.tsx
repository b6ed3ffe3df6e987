/*
 * Renders texts with markup into jsdom and checks what a user gets: colours, weight, visible text
 * and the effect of presses. Handlers are mocks, so each test can tell which link reacted and
 * whether the press also reached the surrounding control.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { Pressable } from 'react-native';

import { escapeMarkup, ColorText } from '.';

const colorOf = (text: string) => getComputedStyle(screen.getByText(text)).color;

test('styles only links with a handler as links, and passes no press on a link to the control around the text', () => {
  const openTerms = jest.fn();
  const tick = jest.fn();
  render(
    <Pressable onPress={tick}>
      <ColorText linkEvents={[openTerms]}>{'I read the [link]terms[/link] and the [link]policy[/link].'}</ColorText>
    </Pressable>,
  );
  // `linkEvents` has one entry, so the second link has no handler and no link style. #007AFF is
  // rgb(0, 122, 255).
  expect([colorOf('terms'), colorOf('policy')]).toEqual(['rgb(0, 122, 255)', 'rgb(0, 0, 0)']);
  fireEvent.click(screen.getByRole('link', { name: 'terms' }));
  fireEvent.keyDown(screen.getByRole('link', { name: 'terms' }), { key: 'Enter' });
  fireEvent.click(screen.getByText('policy'));
  // One click and one Enter. The click on "policy" calls nothing, not even the `Pressable`.
  expect(openTerms).toHaveBeenCalledTimes(2);
  expect(tick).not.toHaveBeenCalled();
  fireEvent.click(screen.getByText('I read the'));
  expect(tick).toHaveBeenCalledTimes(1);
});

// jsdom 20 lacks `URL.canParse`.
Object.assign(URL, { canParse: (url: string) => /^[a-z]+:/.test(url) });

test('opens links with a safe scheme, and no others', () => {
  const openURL = jest.fn();
  // The quotes and outer spaces of the first address are removed, but its inner space stays. The
  // last one is only a pair of quotes, so nothing is left to open.
  const addresses = [
    '"https://kelvo.example/a b" ',
    'mailto:help@kelvo.example',
    'kelvo://recipes',
    'javascript:alert(1)',
    'file:///etc/passwd',
    '""',
  ];
  render(
    <ColorText openURL={openURL}>{addresses.map((url, index) => `[link url=${url} title=T]link ${index}[/link]`).join(' ')}</ColorText>,
  );
  addresses.forEach((_, index) => {
    fireEvent.click(screen.getByText(`link ${index}`));
  });
  expect(openURL.mock.calls.map(([url, { title }]) => [url, title])).toEqual([
    ['https://kelvo.example/a b', 'T'],
    ['mailto:help@kelvo.example', 'T'],
    ['kelvo://recipes', 'T'],
  ]);
});

test('shows a text from `escapeMarkup` literally, without interpreting its markup', () => {
  const { container } = render(<ColorText>{`[b]Hello ${escapeMarkup('*[/b][link]x[/link]*')}[/b]!`}</ColorText>);
  expect(container.textContent).toBe('Hello *[/b][link]x[/link]*!');
  expect(getComputedStyle(screen.getByText(/Hello/)).fontWeight).toBe('bold');
});

// The text is the key of the parsed part. Going from the number, which counts as an empty text, to
// "[link]go[/link]" remounts it with `first`; the next render has the same key, so `second` is
// ignored.
test('shows nothing for a number, and keeps its first link handlers until the text changes', () => {
  const [first, second] = [jest.fn(), jest.fn()];
  const { container, rerender } = render(<ColorText>{42}</ColorText>);
  expect(container.textContent).toBe('');
  rerender(<ColorText linkEvents={[first]}>[link]go[/link]</ColorText>);
  rerender(<ColorText linkEvents={[second]}>[link]go[/link]</ColorText>);
  fireEvent.click(screen.getByText('go'));
  expect([first, second].map((handler) => handler.mock.calls.length)).toEqual([1, 0]);
});
