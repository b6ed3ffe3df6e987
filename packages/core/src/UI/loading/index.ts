export { Loading } from './Loading';
export { hasFirstLoadFailed, retryOfMissing } from './retryOfMissing';
export { Spinner } from './Spinner';
