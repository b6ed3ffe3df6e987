export {
  accountInfoReducer,
  type AccountInfoState,
  accountInfoUpdate,
  accountInfoUpdateFailed,
  accountInfoUpdateSuccess,
  getFavoriteFoodItemsById,
  getFavoriteFoodItemsIds,
  getProgramType,
  getRecentlyUsedFoodItemsById,
  getUserGroups,
  getUserMetadata,
  getUserMetadataFailed,
  getUserMetadataSuccess,
  setAccountInfo,
  type WithAccountInfo,
} from './accountInfoSlice';
export { accountBelongings } from './accountBelongings';
export { accountEpics } from './accountEpics';
export { AccountInfoService } from './AccountInfoService';
export { getProgramTypeFromDiseases, type ProgramType, ProgramTypes } from './model/accountTypes';
export {
  auth,
  authEmailPasswordReducer,
  fetchAccessTokenSuccess,
  getAuthHeader,
  isAuthenticated,
  postMetadataActionCreator,
  postMetadataErrorActionCreator,
  type WithAuth,
} from './authSlice';
export { isEmailValid, isPasswordValid, passwordRules, typedPassword } from './model/credentialRules';
export * from './model/groupNames';
export { openJournalOf, setUserChange } from './openJournal';
export { leaveRefusedSession, resetApp } from './resetApp';
export {
  accountRestoration,
  getCustomFoodItemsSuccessActionCreator,
  getTrackingDataPageSuccessActionCreator,
  getTrackingDataRetryActionCreator,
  type WithAccountRestoration,
} from './restorationSlice';
export {
  clearDisableAutoLogin,
  forgetSavedProfile,
  getDisableAutoLogin,
  getOldSavedProfile,
  getSavedProfile,
  getUserGroups as getStoredUserGroups,
  persistSavedProfile,
  persistUserGroups,
  type SavedProfile,
  setDisableAutoLogin,
  shouldKeepUserLoggedIn,
} from './savedProfile';
export { TwoFactorAuthContext, TwoFactorAuthProvider, useTwoFactorAuthContext, useUserMetaData } from './TwoFactorAuthProvider';
export { useAnalyticsConsent } from './hooks/useAnalyticsConsent';
export { useChangedGroups } from './hooks/useChangedGroups';
export { useCurrentProgram } from './hooks/useCurrentProgram';
export { extractProgramTypeFromDisease, type UserMetaData } from './userMetaData';
export { useSaveUserSecureStorageMigration } from './hooks/useSaveUserSecureStorageMigration';
export { useToggleFavouriteFoodItem } from './hooks/useToggleFavouriteFoodItem';
export { useUpgradeToken } from './hooks/useUpgradeToken';
export { useUserGroups } from './hooks/useUserGroups';
export { type UserGroupFlags, userGroupFlags } from './model/userGroupFlags';
