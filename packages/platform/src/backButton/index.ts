export { connectBackButton, type BackNavigation, onBackPress } from './backButton';
