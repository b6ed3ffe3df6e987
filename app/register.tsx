import { Config } from '@kelvo/app-config';
import { configureUpdateChannel, secureApp } from '@kelvo/core/SecureStart';
import { getFileEncryptionKey } from '@kelvo/database/files';
import { AlertHost } from '@kelvo/platform/alerts';
import { getTheme } from '@kelvo/theme';
import { type ComponentType, startTransition } from 'react';
import { AppRegistry, LogBox } from 'react-native';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { configFile } from './appRecord';
import { installFonts } from './fonts';

const SecureApp = secureApp(async () => (await import('@kelvo/core/Navigator')).openApp());

const Root = () => (
  <SafeAreaProvider>
    <SecureApp />
    <AlertHost color={getTheme().colors.primaryDark} />
  </SafeAreaProvider>
);

/** "?gallery" shows developers every control in all its states, except in production builds. */
const isGalleryWanted = () => Config.appEnv !== 'production' && new URLSearchParams(location.search).has('gallery');

const ignore = () => undefined;

function run(Screen: ComponentType) {
  AppRegistry.registerComponent(configFile.name, () => Screen);
  // A transition renders in small steps, so the page can respond to input in between.
  startTransition(() => {
    AppRegistry.runApplication(configFile.name, { rootTag: document.getElementById('root') });
  });
}

export function registerApp(): void {
  LogBox.ignoreAllLogs();
  // Starts loading the key early. Code that needs the key waits for it.
  getFileEncryptionKey().catch(ignore);
  installFonts();
  configureUpdateChannel();
  if (isGalleryWanted()) {
    void import('@kelvo/core/Gallery').then(({ Gallery }) => {
      run(Gallery);
    });
    return;
  }
  run(Root);
}
