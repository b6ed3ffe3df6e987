import { api } from '../clients/api';
import { apiWithoutAuth, loginApi } from '../clients/plainClients';
import { getDeviceId, getLoginToken } from '../session/sessionValues';

const loginToken = () => ({ headers: { 'Login-Token': getLoginToken() ?? '' } });

interface Session {
  accessToken: string;
  refreshToken: string;
}
interface Challenge {
  loginToken: string;
  challenge: string;
}
interface Credentials {
  email: string;
  password: string;
}

export const loginPassword = ({ email, password }: Credentials) =>
  api.post<Partial<Session> & { loginToken?: string }>('/v4/auth/login/password/', { email, password });
export const startLogin = ({ email, password }: Credentials) =>
  loginApi.post<Partial<Session> & { loginToken?: string }>('/v4/auth/login/password/', { email, password }, loginToken());
/** Signs in with a recovery code. The device is linked afterwards, by `submitDeviceKey`. */
export const loginRecovery = ({ code }: { code: string }) => api.post<Session>('/v4/auth/login/recovery/', { code }, loginToken());

export const startBiometricsLoginChallenge = () => api.post<Challenge>('v4/auth/login/biometric/challenge/', {}, loginToken());
export const startBiometricsLogin = ({ signature }: { signature: string }) =>
  api.post<Session>('v4/auth/login/biometric/', { signature }, loginToken());

/** `device` is 0 when the server doesn't know this device yet. */
export const startDevicePossessionLoginChallenge = () =>
  apiWithoutAuth.post<Challenge>('v4/auth/login/possession/challenge/', { device: Number(getDeviceId() ?? 0) });
export const startDevicePossessionLogin = ({ signature }: { signature: string }) =>
  api.post<{ loginToken: string }>('v4/auth/login/possession/', { signature }, loginToken());

export const submitDeviceKey = ({ key }: { key: string }) => api.patch('v4/auth/device/', { key });
export const submitBiometricsPublicKey = ({ biometricKey }: { biometricKey: string }) =>
  api.patch<{ key: string }>('v4/auth/device/', { biometricKey });
export const disableBiometric = () => api.get('/v4/auth/biometrics/disable/');
/** The server answers 200 or 201 on success. */
export const generateRecoveryCode = () => api.post<{ code: string; device: number }>('/v4/auth/recovery-code/generate/');

export const forgotPassword = ({ email }: { email: string }) => api.post<{ tx_id: string }>('/v4/auth/reset/start/', { email });
export const verifyPasswordResetPin = ({ pin, tx_id }: { pin: string; tx_id: string }) =>
  api.post<{ rst_token: string }>('/v4/auth/reset/verify/', { pin, tx_id });

interface PasswordReset {
  recovery_code: string;
  new_password: string;
  rst_token: string;
  key: string;
}

export const completePasswordReset = (reset: PasswordReset) =>
  apiWithoutAuth.post<{ access_token: string; refresh_token: string; device: number; new_recovery_code: string }>(
    '/v4/auth/reset/complete/',
    reset,
    {
      headers: { Authorization: `Bearer ${reset.rst_token}` },
    },
  );

/** `token` is the ID token with which the identity broker identifies the user. */
interface HealthIDProof {
  token: string;
  organization_name?: string;
  /** The public key of this device. */
  key: string;
}

const healthIDPaths = { login: '/auth/login/health-id/', register: '/auth/registration/health-id/', link: '/auth/health-id/' };

/** Signs in, signs up, or ("link") adds the health ID to the signed-in account. "link" returns no new session. */
export const submitHealthID = (purpose: keyof typeof healthIDPaths, proof: HealthIDProof) =>
  api.post<Partial<Session> & { device?: number }>(healthIDPaths[purpose], proof);

export interface HealthID {
  /** The user's health insurance number. */
  id: string;
  organization_name: string;
}

/** Older servers return only the insurance numbers, as strings. */
export const getConnectedHealthIDs = () => api.get<{ health_ids: HealthID[] | string[] }>('/v4/auth/health-id/');
export const deleteConnectedHealthID = (id: string) => api.delete(`/v4/auth/health-id/${encodeURIComponent(id)}/`);
