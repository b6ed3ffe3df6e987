export { attachBack, type BackNavigation, onBackPress } from './backButton';
