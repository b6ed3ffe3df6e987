export { MissingPhoto } from './MissingPhoto';
