export { refuseTaps } from './refuseTaps';
export { useTapPause } from './useTapPause';
