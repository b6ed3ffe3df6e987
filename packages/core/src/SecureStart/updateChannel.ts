import { Config, getConfig } from '@kelvo/app-config';
import { updates } from '@kelvo/platform/updates';

/** The update service picks the channel by this header. */
const channelHeader = 'x-update-channel';

export function updateChannel(): 'production' | 'staging' | 'development' {
  if (getConfig('production', false) || Config.appEnv === 'production') {
    return 'production';
  }
  return Config.appEnv === 'staging' ? 'staging' : 'development';
}

export function configureUpdateChannel(): void {
  if (updates.available) {
    updates.setHeader?.(channelHeader, updateChannel());
  }
}
