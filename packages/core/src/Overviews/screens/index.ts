export { TrackingOverviews } from './TrackingOverviews';
