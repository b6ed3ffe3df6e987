/*
 * Reads the build settings once, when this module is first imported.
 */
import { buildSetting } from '@kelvo/platform/environment';

export const Config = {
  appEnv: buildSetting('appEnv') || buildSetting('APP_ENV') || 'development',
  sentryDSN: buildSetting('SENTRY_DSN'),
};
