export { retryOfMissing } from './retryOfMissing';
