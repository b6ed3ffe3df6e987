export { type AppConnection, connectApi, connectedApp } from './appConnection';
export { api, handlePreviewMode } from './clients/api';
export { type Client, isApiUrl } from './clients/createClient';
export { apiWithoutAuth, loginApi, refreshTokenApi } from './clients/plainClients';
export { isSessionRefused, logout, renewSession, type TokenPair } from './clients/renewal';
export * from './endpoints/account';
export * from './endpoints/activities';
export * from './endpoints/articles';
export { AuthApi } from './endpoints/authApi';
export * as DiseaseMonitoringApi from './endpoints/diseaseMonitoring';
export {
  type DiseaseMonitoringAnswer,
  type DiseaseMonitoringCheck,
  type DiseaseMonitoringExpression,
  type DiseaseMonitoringOutcome,
  type DiseaseMonitoringQuestion,
  type DiseaseMonitoringResult,
  type LabValue,
} from './endpoints/diseaseMonitoring';
export { downloadPrivate } from './endpoints/downloadPrivate';
export * from './endpoints/feedback';
export * from './endpoints/food';
export * from './endpoints/notifications';
export * from './endpoints/program';
export * from './endpoints/programContent';
export * from './endpoints/programMedia';
export { didPostRequestSucceed, fixedEncodeURIComponent, isRejection, type Page, type Paged, retryUpTo } from './endpoints/query';
export * from './endpoints/questionnaires';
export * from './endpoints/questionnaireTypes';
export * from './endpoints/recipes';
export * from './endpoints/registration';
export * from './endpoints/signIn';
export * from './endpoints/tracking';
export { clearDeviceKey, clearSession, clearTokens } from './session/endSession';
export {
  type AuthType,
  type BiometricsEnabled,
  getAccessToken,
  getAuthType,
  getBiometricsEnabled,
  getDeletionToken,
  getDeviceId,
  getDeviceKey,
  getHasUnnotedCode,
  getLoginToken,
  getPreferedProvider,
  getRefreshToken,
  getRegisterToken,
  isTokenLoaded,
  loadTokens,
  setAccessToken,
  setAuthType,
  setBiometricsEnabled,
  setDeletionToken,
  setDeviceId,
  setDeviceKey,
  setHasUnnotedCode,
  setLoginToken,
  setPreferedProvider,
  setRefreshToken,
  setRegisterToken,
  subscribe,
  unsubscribe,
  useAccessToken,
  useAuthType,
  useBiometricsEnabled,
  useDeviceId,
  useDeviceKey,
  useLoginToken,
  usePreferedProvider,
  useRefreshToken,
  useRegistrationToken,
} from './session/sessionValues';
export { serverNowMs } from './session/serverClock';
export { checkIfTokenExpired } from './session/tokenExpiry';
