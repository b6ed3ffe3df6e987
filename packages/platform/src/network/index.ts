export { network, type NetworkState } from './network';
