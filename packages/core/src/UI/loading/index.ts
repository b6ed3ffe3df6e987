export { Loading } from './Loading';
export { hasFirstLoadFailed, getRetryHandler } from './getRetryHandler';
export { Spinner } from './Spinner';
