import { setConfigs } from '@kelvo/app-config';
import { buildSetting } from '@kelvo/platform/environment';
import { brandTheme, setTheme } from '@kelvo/theme';
import { imprint } from '@kelvo/translations/imprint';

import { configFile } from './appRecord';
import { withHealthID } from './healthID';
import licenses from './licenses.json';
import manifest from './package.json';

/** Must run before any module that reads the configuration or the theme while it loads. */
setConfigs({
  apiUrl: buildSetting('API_BASE_URL'),
  production: buildSetting('appEnv') === 'production',
  licenses,
  imprint,
  version: manifest.version,
  ...configFile,
  programs: withHealthID(configFile.programs),
  theme: brandTheme,
});
setTheme(brandTheme);
