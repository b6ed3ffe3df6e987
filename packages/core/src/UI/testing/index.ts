export { InGerman } from './InGerman';
