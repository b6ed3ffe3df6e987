import { appVersion, buildNumber } from '@kelvo/platform/device';
import { buildSetting } from '@kelvo/platform/environment';

import { getCurrentAppLocale } from '../locale';
import { getConfig } from '../store/configStore';

interface CommonHeaders {
  'Content-Type': string;
  'Accept-Language': string;
  'User-Agent': string;
}

let commonHeaders: CommonHeaders | undefined;

export const apiConfig = {
  djangoBaseUrl: buildSetting('API_BASE_URL'),
  dozadBaseUrl: buildSetting('DOZAD_API_BASE_URL'),
  kabelwerkUrl: `wss://${buildSetting('KABELWERK_URL')}/socket/user`,
  apiPrefix: { auth: '/v4/auth', programmes: '/v2/programmes', programmesV3: '/v3/programmes', feedback: '/feedback' },
  queryPrefix: { programmes: 'programmes', feedback: 'feedback' },
  /**
   * Created at the first request and then cached, so a changed language takes effect at the next start of the app. If the headers were
   * created when this module loads, importing it before the database is open would fix them to the default language.
   */
  get commonHeaders(): CommonHeaders {
    commonHeaders ??= {
      'Content-Type': 'application/json',
      'Accept-Language': getCurrentAppLocale(),
      'User-Agent': `${getConfig('userAgent', 'Kelvo')}/${appVersion()} android/${buildNumber()}`,
    };
    return commonHeaders;
  },
};

/** The HTTP status of every response while the server is closed for maintenance. */
export const APP_LOCKED = 451;

export const djangoAuthUri = 'v2/auth';
export const djangoAuthUriV4 = 'v4/auth';
export const djangoTrackingUri = 'v4/tracking';
export const djangoFoodItemUri = 'v3/food-items';
export const djangoProgrammesUri = 'programmes';
