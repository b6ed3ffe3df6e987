import { findTags, VALUE, type TagPattern } from './findTags';

const link: TagPattern = ['[link', { attribute: 'url=' }, VALUE, { attribute: 'title=' }, VALUE, ']', VALUE, '[/link]'];
const cases: [TagPattern, RegExp, string[]][] = [
  [link, /\[link(?:\s+url=(.*?))?(?:\s+title=(.*?))?\](.*?)\[\/link\]/g, ['[link', ' ', ' url=', 'title=', ']', '[/link]', '\n', 'x']],
  [['[color=', VALUE, ']', VALUE, '[/color]'], /\[color=(.*?)\](.*?)\[\/color\]/g, ['[color=', ']', '[/color]', '\u2028', 'x']],
  [['**', VALUE, '**'], /\*\*(.*?)\*\*/g, ['*', 'x', '\r']],
];

test.each(cases)('finds the same tags as a lazy regular expression: %#', (pattern, expression, pieces) => {
  let seed = 1;
  const next = (below: number) => (seed = (seed * 48_271) % 2_147_483_647) % below;
  let found = 0;
  for (let round = 0; round < 3000; round++) {
    const text = Array.from({ length: next(16) }, () => pieces[next(pieces.length)]).join('');
    const expected = [...text.matchAll(expression)].map((match) => {
      const [whole, ...values] = match;
      return { start: match.index, end: match.index + whole.length, values };
    });
    expect({ text, tags: findTags(text, pattern) }).toEqual({ text, tags: expected });
    found += expected.length;
  }
  expect(found).toBeGreaterThan(100);
});

test('parses long texts with many unclosed tags without taking minutes', () => {
  // A regular expression that starts again at each of these tags would take minutes.
  const unclosed = [
    '[link',
    '[link url=',
    '[link url= title=',
    '[link\n',
    '[link url=\n',
    '[link]',
    '[link url=a title=b]\n',
    '[link url= ',
  ];
  for (const piece of unclosed) {
    expect(findTags(piece.repeat(30_000), link)).toEqual([]);
    expect(findTags(`${piece.repeat(30_000)}\n[link]x[/link]`, link)).toHaveLength(1);
  }
  expect(findTags(`[link url=${' '.repeat(30_000)}`, link)).toEqual([]);
});
