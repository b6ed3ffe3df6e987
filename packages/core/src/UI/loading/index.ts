export { Loading } from './Loading';
export { retryOfMissing } from './retryOfMissing';
export { Spinner } from './Spinner';
