/*
 * Checks the way from a stored language through the provider to finished messages, dates and
 * times. `speak` sets the language, and `textOf` then renders one message inside
 * `LanguageProvider` and reads its text back. The language facts and the date language live in
 * module variables and outlast a test, so the tests that render set the language first. The last
 * test works without React and calls `createFormatter` directly.
 */
import { runInThisContext } from 'node:vm';

import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { type Messages } from '@kelvo/translations';
import { act, cleanup, render, screen } from '@testing-library/react';
import { Text } from 'react-native';

import { formatDate, LanguageProvider, type MessageDescriptor, setLanguageFacts, useFormatMessage, useIntl } from '.';
import { createFormatter } from './formatter';

/**
 * With no onboarding date, the stored language alone decides.
 */
const speak = (storedLanguage: string) => setLanguageFacts({ storedLanguage: () => storedLanguage, onboardingDoneOnDate: () => undefined });

/**
 * The cast lets a test pass an unknown id without a default message, which `MessageDescriptor`
 * forbids.
 */
function Shown({ id, defaultMessage, values }: { id: string; defaultMessage?: string; values?: Record<string, string | number> }) {
  const format = useFormatMessage();
  return <Text testID="text">{format({ id, defaultMessage } as MessageDescriptor, values)}</Text>;
}

async function textOf(...[id, values, defaultMessage]: [string, Record<string, string | number>?, string?]) {
  // The asynchronous `act` lets the English catalogue arrive. Until then the provider renders
  // nothing, and `getByTestId` would throw.
  await act(async () => {
    render(<Shown id={id} values={values} defaultMessage={defaultMessage} />, { wrapper: LanguageProvider });
  });
  return screen.getByTestId('text').textContent;
}

const selected = 'recipe.filtersScreen.numberOfFiltersSelected';

// A row holds the language, the expected text and the arguments of `textOf`. With an empty default
// message, as for `_common.ok`, there is no text to return early, so React Intl answers with the
// id.
test.each<[string, string, Parameters<typeof textOf>]>([
  ['de', 'Zuletzt aktualisiert: 3.4.', ['dashboard.bestWorstDays.lastUpdated', { date: '3.4.', other: 1 }]],
  ['en', '0 filter selected', [selected, { numberOfFilters: 0 }]],
  ['en', '1 filter selected', [selected, { numberOfFilters: 1 }]],
  ['en', '3 filters selected', [selected, { numberOfFilters: 3 }]],
  ['de', '3 Filter ausgewählt', [selected, { numberOfFilters: 3 }]],
  ['de', 'Die [color=#01b3a8]Nutzungsbedingungen[/color] wurden aktualisiert!', ['modal.terms.of.use.title']],
  ['de', 'Step 7', ['dashboard.no.such.text', { step: 7 }, 'Step {step}']],
  ['de', 'dashboard.no.such.text', ['dashboard.no.such.text']],
  ['de', '_common.ok', ['_common.ok', {}, '']],
  // Brackets that a user has typed are no markup: placeholder characters replace them until the text is rendered.
  ['de', 'Rezepte mit [b]Ei[/b]', ['recipe.foodItemDetailScreen.otherRecipesInvolving', { foodItemName: '[b]Ei[/b]' }]],
  ['de', '[b]Dein:[/b] \uFDD0b]Ei\uFDD0/b]', ['own', { food: '[b]Ei[/b]' }, '[b]Dein:[/b] {food}']],
])('formats a message in %s: %s', async (language, text, message) => {
  speak(language);
  expect(await textOf(...message)).toBe(text);
});

test('falls back to the default message, then to the unformatted text, when a value is missing', async () => {
  const reported = jest.spyOn(SentryUtil, 'captureException').mockReturnValue();
  speak('de');
  expect(await textOf('articles.program.week', {}, 'Woche')).toBe('Woche');
  // Without this, the second render would leave two elements with the same test id, and
  // `getByTestId` accepts only one.
  cleanup();
  expect(await textOf('articles.program.week')).toBe('Woche {index}');
  expect(reported).toHaveBeenCalled();
  reported.mockRestore();
});

test('renders and reports nothing until the language has loaded, and then formats dates in it', async () => {
  speak('en');
  const onLocale = jest.fn();
  const Locale = () => <Text>{useIntl().locale}</Text>;
  const { container } = render(
    <LanguageProvider onLocale={onLocale}>
      <Locale />
    </LanguageProvider>,
  );
  expect(container.textContent).toBe('');
  expect(onLocale).not.toHaveBeenCalled();
  // Gives the pending load time to settle, so that the state change happens inside `act`.
  await act(async () => {});
  expect(container.textContent).toBe('en');
  expect(onLocale.mock.calls).toEqual([['en']]);
  expect(document.documentElement.lang).toBe('en');

  // Months count from zero, so this is 4 March, one minute before local midnight. A zone further
  // east would already show 5 March.
  const day = new Date(2026, 2, 4, 23, 59);
  expect(formatDate(day, 'dddd, MMM DD YYYY')).toBe('Wednesday, Mar 04 2026');
  speak('de');
  // German needs no loading, so this second provider switches the date language during its first
  // render.
  await act(async () => {
    render(<LanguageProvider onLocale={onLocale} />);
  });
  expect(onLocale).toHaveBeenLastCalledWith('de');
  expect([formatDate(day, 'DD. MMMM YYYY'), formatDate(day, 'MM/DD/YY')]).toEqual(['04. März 2026', '03/04/26']);
});

test('formats times in the new time zone when the device has changed it', () => {
  const { env } = runInThisContext('process') as NodeJS.Process; // Jest's copy of `process` has no effect on the time zone
  const { TZ } = env;
  const formatter = createFormatter('de', {} as Messages);
  const timeIn = (zone: string) => {
    env.TZ = zone;
    // 11:00 UTC in December is 12:00 in Berlin (+1), 20:00 in Tokyo (+9) and 06:00 in New York
    // (-5). One formatter serves all three, so it has to notice each new offset.
    return formatter.formatTime(Date.UTC(2026, 11, 26, 11), { timeStyle: 'short' });
  };
  expect(['Europe/Berlin', 'Asia/Tokyo', 'America/New_York'].map(timeIn)).toEqual(['12:00', '20:00', '06:00']);
  // Assigning `undefined` to an environment variable would store the word "undefined", hence the
  // fallback.
  env.TZ = TZ ?? 'UTC';
});
