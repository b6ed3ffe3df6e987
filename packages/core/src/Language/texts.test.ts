/*
 * Compares the German and English catalogues with each other, and then checks the markup and the
 * message syntax within each. The exceptions at the top are compared exactly and in sorted order,
 * so an entry that no longer applies fails the test as much as a missing one.
 */
import { germanMessages, loadEnglishMessages, type Messages } from '@kelvo/translations';
import { createIntl } from 'react-intl';

const german: Messages = germanMessages;

/** Texts without an English translation. In English, the screens show their default message instead. */
const onlyGerman = [
  'onboarding.2FA.Questionnaireintro.infobox.hb',
  'onboarding.2FA.Questionnaireintro.infobox.ibd',
  'onboarding.2FA.Questionnaireintro.infobox.ibs',
  'onboarding.2FA.health-insurance-selection.header',
  'questionnaires.v3.section.overview.Header',
];

/** Texts whose values or links differ between the two languages. */
const unlike = [
  'articles.questionnaire.result.signsOtherTitleNone', // The English one doesn't name the illness.
  'articles.quiz.maybeNextTimeDetail', // The German one speaks of three questions, as every quiz has.
];

/**
 * Looks in one direction only, which is why the test calls it both ways.
 */
const differences = (one: Messages, other: Messages) => Object.keys(one).filter((id) => !(id in other));

/**
 * Knows a single form of plural: `=0`, `one` and `other` in this order, without braces inside.
 * Group 1 is the name of the value, group 4 the text for `other`.
 */
const plural = /\{(\w+), plural, =0 \{([^{}]*)\} one \{([^{}]*)\} other \{([^{}]*)\}\}/g;
/**
 * A plural first shrinks to its name, so `{n, plural, =0 {none} one {one} other {many}}` counts as
 * `{n}`. A text without values gives an empty list, since `new Set(null)` is empty.
 */
const valuesOf = (text: string) => [...new Set(text.replace(plural, '{$1}').match(/\{\w+\}/g))];

/** The values, slots and links that a text contains. */
const placesOf = (text = '') => [...valuesOf(text), ...new Set(text.match(/%s\d+/g)), ...(text.match(/\[link\]/g) ?? [])].sort().join();

test('both languages have the same texts, with the same values, slots and links', async () => {
  const english = await loadEnglishMessages();
  expect(differences(german, english).sort()).toEqual(onlyGerman);
  expect(differences(english, german)).toEqual([]);
  expect(
    Object.keys(english)
      .filter((id) => placesOf(german[id]) !== placesOf(english[id]))
      .sort(),
  ).toEqual(unlike);
});

const tags = ['b', 'i', 'link', 'color'].map(
  (tag) => new RegExp(`\\[${tag}(?:=(?:primary|#[0-9a-f]{6}))?\\]([^[\\]\\n]+)\\[/${tag}\\]`, 'gi'),
);
/**
 * Removes the pairs in the order of `tags`, so an outer tag must come later in that list:
 * `[color=primary][b]x[/b][/color]` loses `b` first and then `color`. Nested the other way round,
 * `[b]` would remain and be reported.
 */
const withoutMarkup = (text: string) => tags.reduce((rest, tag) => rest.replace(tag, '$1'), text.replaceAll('[br]', ''));

describe.each([
  ['de', () => Promise.resolve(german)],
  ['en', loadEnglishMessages],
])('in %s', (locale, load) => {
  test('every tag is closed in its line', async () => {
    const open = Object.entries(await load()).filter(([, text]) => /[[\]]/.test(withoutMarkup(text)));
    expect(open).toEqual([]);
  });

  test('the formatter changes nothing in a text but its values', async () => {
    const messages = await load();
    const { formatMessage } = createIntl({
      locale,
      messages,
      // Throwing turns a missing value or broken syntax into a failure, where React Intl would
      // otherwise fall back to the raw text.
      onError(error) {
        throw error;
      },
    });
    for (const [id, text] of Object.entries(messages)) {
      // The number 2 selects `other` in both languages, so the expected text below takes group 4
      // of a plural.
      const values = Object.fromEntries(valuesOf(text).map((value) => [value.slice(1, -1), 2]));
      const expected = text.replace(plural, '$4').replace(/\{\w+\}/g, '2');
      expect([id, formatMessage({ id }, values)]).toEqual([id, expected]);
    }
  });
});
