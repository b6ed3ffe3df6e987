export { network, type NetworkState } from './network';
export { restartIfOutdated, loadWithRetry } from './loadWithRetry';
