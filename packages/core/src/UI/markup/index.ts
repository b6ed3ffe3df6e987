export { escapeMarkup } from '@kelvo/pralix/text';
export { ColorText, type ColorTextProps } from './ColorText';
export { plainText } from './plainText';
