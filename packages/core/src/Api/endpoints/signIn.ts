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
/** Links this device. */
export const loginRecovery = ({ code }: { code: string }) => api.post<Session>('/v4/auth/login/recovery/', { code }, loginToken());

export const startBiometricsLoginChallenge = () => api.post<Challenge>('v4/auth/login/biometric/challenge/', {}, loginToken());
export const startBiometricsLogin = ({ signature }: { signature: string }) =>
  api.post<Session>('v4/auth/login/biometric/', { signature }, loginToken());

/** A device that the server doesn't know is number 0. */
export const startDevicePossessionLoginChallenge = () =>
  apiWithoutAuth.post<Challenge>('v4/auth/login/possession/challenge/', { device: Number(getDeviceId() ?? 0) });
export const startDevicePossessionLogin = ({ signature }: { signature: string }) =>
  api.post<{ loginToken: string }>('v4/auth/login/possession/', { signature }, loginToken());

export const submitDeviceKey = ({ key }: { key: string }) => api.patch('v4/auth/device/', { key });
export const submitBiometricsPublicKey = ({ biometricKey }: { biometricKey: string }) =>
  api.patch<{ key: string }>('v4/auth/device/', { biometricKey });
export const disableBiometric = () => api.get('/v4/auth/biometrics/disable/');
/** Answers 200 or 201. */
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

/** What the broker says of the user: its ID token. */
interface HealthIDProof {
  token: string;
  organization_name?: string;
  /** The public key of this device. */
  key: string;
}

const healthIDPaths = { login: '/auth/login/health-id/', register: '/auth/registration/health-id/', link: '/auth/health-id/' };

/** Signs in, signs up, or adds the health ID to the account that is signed in: then there is no new session. */
export const submitHealthID = (purpose: keyof typeof healthIDPaths, proof: HealthIDProof) =>
  api.post<Partial<Session> & { device?: number }>(healthIDPaths[purpose], proof);

export interface HealthID {
  /** The number of the insured person. */
  id: string;
  organization_name: string;
}

/** Older servers list the numbers only. */
export const getConnectedHealthIDs = () => api.get<{ health_ids: HealthID[] | string[] }>('/v4/auth/health-id/');
export const deleteConnectedHealthID = (id: string) => api.delete(`/v4/auth/health-id/${encodeURIComponent(id)}/`);
