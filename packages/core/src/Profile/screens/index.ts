/*
 * Gathers the profile screens under one import path. The export, account, info and password
 * screens are plain re-exports, so importing this module loads them too, while the two debug
 * screens come from a deferred import.
 */
import { lazyScreens } from '../../SecureStart';

export { HealthDataExport } from '../exports/HealthDataExport';
export { InteroperabilityVazozExport } from '../exports/InteroperabilityVazozExport';
export { TherapyReportInformationScreen } from '../exports/TherapyReportInformationScreen';
export { EditEmailScreen } from '../account/EditEmailScreen';
export { EditNicknameScreen } from '../account/EditNicknameScreen';
export { PrivacySettingScreen } from '../account/PrivacySettingScreen';
export { AppInfoScreen } from '../info/AppInfoScreen';
export { OpenSourceLibrariesScreen } from '../info/OpenSourceLibrariesScreen';
export { WebViewScreen } from '../info/WebViewScreen';
export { UpdatePasswordScreen } from '../password/UpdatePasswordScreen';
export { MoreScreen } from './MoreScreen';
export { Profile } from './Profile';

/**
 * The `import()` stands inside a function, so evaluating this module doesn't start loading
 * `../debug`.
 */
const debug = lazyScreens(() => import('../debug'));
export const DebugNotificationsScreen = debug('DebugNotificationsScreen');
export const DebugOptionsScreen = debug('DebugOptionsScreen');
