/**
 * What users type as an allergy, and the words in it. The app selects choices by these words, and the server filters foods and recipes by
 * them, so the tests of both use this table.
 */
export const typedTexts: [text: string, words: string[]][] = [
  ['EIER, Reis und Kiwi!', ['eier', 'reis', 'und', 'kiwi']],
  ['Ei/Soja-Milch 2x', ['ei', 'soja', 'milch', 'x']],
  ['Erdnüsse'.normalize('NFD'), ['erdnüsse']],
  ['', []],
];
