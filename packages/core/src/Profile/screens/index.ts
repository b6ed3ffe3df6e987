export { MoreScreen } from './MoreScreen';
export { Profile } from './Profile';
