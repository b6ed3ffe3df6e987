export { network, type NetworkState } from './network';
export { renewIfGone, untilFetched } from './untilFetched';
