// The drawings that the app needs at its start. The other folders have their own index.ts, so that they load with their screens.
export { drawing, type Drawing } from './drawing';
export { ManSvg } from './SignIn/ManSvg';
export { HBIcon, IBDIcon, IBSIcon } from './SignIn/programIcons';
export { WelcomeLogo } from './SignIn/WelcomeLogo';
