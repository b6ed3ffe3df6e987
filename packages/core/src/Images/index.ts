// The drawings that the app needs at its start. The others have doors of their own, so that they load with their screens.
export { drawing, type Drawing } from './drawing';
export { ManSvg } from './SignIn/ManSvg';
export { HBIcon, IBDIcon, IBSIcon } from './SignIn/programIcons';
export { WelcomeLogo } from './SignIn/WelcomeLogo';
