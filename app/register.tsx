import { configureUpdateChannel, secureApp } from '@kelvo/core/SecureStart';
import { getFileEncryptionKey } from '@kelvo/database/files';
import { AlertHost } from '@kelvo/platform/alerts';
import { getTheme } from '@kelvo/theme';
import { AppRegistry, LogBox } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { configFile } from './appRecord';
import { loadFonts } from './fonts';
import { keepForOffline } from './offline';

const SecureApp = secureApp(async () => (await import('@kelvo/core/Navigator')).App);

const Root = () => (
  <SafeAreaProvider>
    <SecureApp />
    <AlertHost color={getTheme().colors.primary} />
  </SafeAreaProvider>
);

const ignore = () => undefined;

export function registerApp(): void {
  LogBox.ignoreAllLogs();
  // Wanted soon, awaited by those who need them.
  getFileEncryptionKey().catch(ignore);
  loadFonts().catch(ignore);
  configureUpdateChannel();
  AppRegistry.registerComponent(configFile.name, () => Root);
  AppRegistry.runApplication(configFile.name, { rootTag: document.getElementById('root') });
  keepForOffline();
}
