/*
 * Pins down the text format by parsing short samples, first into pieces, then into attributes and
 * finally into lines. The expected values include malformed and nested tags, so a change in the
 * order or the patterns of the passes shows up here.
 */
import { ColorTextFormatting, type ColorTextElement } from '@kelvo/pralix';

import { getGroups } from './groups';
import { getStructuredText } from './passes';

/**
 * Without bindings, links have no handlers and linked pictures no source.
 */
const parse = (text: string) => getStructuredText(text, {});

/** "BOLD:text" for a formatted piece, "#color:text" for a coloured one. */
const written = ({ value, color, formatting }: ColorTextElement) =>
  formatting === undefined ? (color ? `${color}:${value}` : value) : `${ColorTextFormatting[formatting]}:${value}`;

// A tag ends at the first closing tag, so "[b]a[b]b[/b]c[/b]" leaves "c[/b]" as text. An inner tag
// replaces the outer format and splits its text: the "x " before a link in bold is no longer bold.
// Bold in a link is found first and separates the link's tags, which then stay visible.
test.each([
  ['[b]a[b]b[/b]c[/b]', ['BOLD:a[b]b', 'c[/b]']],
  ['[b]open, [B]capital[/B], closed[/i]', ['[b]open, [B]capital[/B], closed[/i]']],
  ['[b]two\nlines[/b]', ['[b]two\nlines[/b]']],
  ['[color=#FA5544]Red flags[/color] must be [b]clarified[/b]', ['#FA5544:Red flags', ' must be ', 'BOLD:clarified']],
  ['[color=red]before [b]in[/b] after[/color]', ['before ', 'BOLD:in', 'red: after']],
  ['[color=a]b]c[/color]', ['a:b]c']],
  ['[b]x [link]y[/link][/b]', ['x ', 'LINK:y']],
  ['[link][b]x[/b][/link]', ['[link]', 'BOLD:x', '[/link]']],
  ['schub **modus** *leise* ****', ['schub ', 'BOLD:modus', ' ', 'ITALIC:leise', ' ']],
  ['[center][/center]', []],
  ['[br][br]Hi', ['NEW_LINE:', 'NEW_LINE:', 'Hi']],
  ['H[sub]2[/sub]O[sup][/sup]', ['H', 'SUBSCRIPT:2', 'O']],
])('splits %j into %j', (text, pieces) => {
  expect(parse(text).map(written)).toEqual(pieces);
});

// A value ends at the first "]", even within quotes. Attributes need white space before them and a
// fixed order: with the height before the width, both sizes are undefined.
test.each<[string, Partial<ColorTextElement>]>([
  ['[link url="https://a.de/x]y" title=Two words]T[/link]', { url: '"https://a.de/x', title: '', value: 'y" title=Two words]T' }],
  ['[link url="https://a.de"  title=Two words]T[/link]', { url: '"https://a.de"', title: 'Two words', value: 'T' }],
  ['[link\ntitle=Only]T[/link]', { url: '', title: 'Only', value: 'T' }],
  ['[link url=a\n title=b]T[/link]', { url: 'a', title: 'b', value: 'T' }],
  ['[linkurl=a]T[/link]', { value: '[linkurl=a]T[/link]' }],
  ['[image=a.png width=40 height=20 resizeMode=contain/]', { value: 'a.png', width: 40, height: 20, resizeMode: 'contain' }],
  ['[image=a.png height=20 width=40/]', { value: 'a.png', width: undefined, height: undefined }],
  ['[image=a.png width=wide height=/]', { value: 'a.png', width: undefined, height: undefined }],
  ['[linkedImage height=20/]', { value: '', width: undefined, height: 20 }],
])('reads the attributes of %j', (text, properties) => {
  expect(parse(text)).toEqual([expect.objectContaining(properties)]);
});

test('starts a new line when the alignment or size changes, and drops blank lines', () => {
  // The last number of each line is its count of elements.
  const lines = (text: string) => getGroups(parse(text)).map(({ alignment, size, elements }) => [alignment, size, elements.length]);
  expect(lines('Text [small]note[/small]')).toEqual([
    ['left', 'normal', 1],
    ['left', 'small', 1],
  ]);
  expect(lines('[center]a[/center]\n[center]b[/center]')).toEqual([
    ['center', 'normal', 1],
    ['center', 'normal', 1],
  ]);
  // The break has a format of its own and is left-aligned, so it forms a second group and isn't
  // dropped as blank.
  expect(lines('[center]a[/center][br]')).toHaveLength(2);
});
