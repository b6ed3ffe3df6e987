export { asTyped } from '@kelvo/pralix';
export { ColorText, type ColorTextProps } from './ColorText';
export { plainText } from './plainText';
