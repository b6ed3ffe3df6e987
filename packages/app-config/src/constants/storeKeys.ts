/** Keys of the encrypted store. */
export const persistStoreKey = {
  accessToken: '@accessToken',
  refreshToken: '@refreshToken',
  userType: '@userType',
  registerToken: '@registerToken',
  loginToken: '@loginToken',
  publicDeviceKey: '@publicDeviceKey',
  publicDeviceId: '@publicDeviceId',
  biometricsEnabled: '@biometricsEnabled',
  userGroups: '@userGroups',
  userProfile: '@userProfile',
  onboardingDone: '@onboardingDone',
  disableAutoLogin: '@disableAutoLogin',
  authType: '@authType',
  preferedProvider: '@preferedProvider',
  hasUnnotedCode: '@hasUnnotedCode',
  deletionToken: '@deletionToken',
} as const;
export const ACCOUNT_RESTORATION_TOKEN = 'accrestoken';
export const PREV_EMAIL = 'PREV_EMAIL';
export const PREV_NICKNAME = 'PREV_NICKNAME';
export const PROGRAM_TYPE = 'PROGRAM_TYPE';

/** Keys of the plain store. */
export const didPrefillReminders = 'didPrefillReminders';
export const userProfileImagePath = 'userProfileImagePath';
export const userProfileImageUri = 'userProfileImageUri';
export const PREVIOUS_SUGGESTED_ARTICLE_READ = 'PREVIOUS_SUGGESTED_ARTICLE_READ';
export const AUDIO_IN_PROGRESS = 'AUDIO_IN_PROGRESS';
export const dbLocalVersionKey = 'dbLocalVersionKey';
export const didRemoveEmptyImagesFromMealItemsKey = 'didRemoveEmptyImagesFromMealItems';
export const CUSTOM_BUILD_KEY = 'customBuildNumber';
export const restoreAfterDeletion = 'restoreAfterDeletion';

export const dbCacheVersion = 7;
