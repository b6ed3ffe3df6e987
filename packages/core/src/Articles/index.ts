export { BackButton } from '../UI';
