export { ProfileListItem } from './ProfileListItem';
export { Spacer } from './Spacer';
