export { network, type NetworkState } from './network';
export { untilFetched } from './untilFetched';
