export { ColorText } from './ColorText';
export * from './markup';
