export { type Sound, useSound } from './useSound';
