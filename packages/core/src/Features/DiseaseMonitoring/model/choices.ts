import { type Choice } from './expressions';

/** Parses lines such as "- [a] Fever". */
export const parseChoicesString = (text = ''): Choice[] =>
  text
    .trim()
    .split('- ')
    .filter(Boolean)
    .map((piece) => {
      const [, id = '', label = ''] = /\[(.*)\](.*)/.exec(piece) ?? [];
      return { id: id.trim(), label: label.trim() };
    });
