import { type Choice } from './expressions';

/** Reads "- [a] Fever", one on each line. */
export const parseChoicesString = (text = ''): Choice[] =>
  text
    .trim()
    .split('- ')
    .filter(Boolean)
    .map((piece) => {
      const [, id = '', label = ''] = /\[(.*)\](.*)/.exec(piece) ?? [];
      return { id: id.trim(), label: label.trim() };
    });
