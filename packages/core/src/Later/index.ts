export { LaterScreen } from './LaterScreen';
