export { ProfilePlaceholder } from './ProfilePlaceholder';
