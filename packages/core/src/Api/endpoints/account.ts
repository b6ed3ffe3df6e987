/*
 * Calls the server's account endpoints: metadata, deletion, e-mail and password changes, and data
 * exports. Most requests go through `api`, which renews the session when needed; those that obtain
 * tokens use `refreshTokenApi`, which sends the refresh token and leaves a 401 to the caller.
 * Nothing is stored here, so callers keep the tokens and merge the metadata themselves.
 */
import { getCurrentAppLocale } from '@kelvo/app-config/locale';
import { apiConfig, djangoAuthUri, djangoAuthUriV4 } from '@kelvo/app-config/constants';
import { buildNumber } from '@kelvo/platform/device';
import { downloadToFile } from '@kelvo/platform/transfer';

import { api } from '../clients/api';
import { userAgentHeader } from '../clients/headers';
import { refreshTokenApi } from '../clients/plainClients';
import { type TokenPair } from '../clients/renewal';
import { getDeletionToken } from '../session/sessionValues';

export interface OnboardingState {
  screen?: string;
  step?: number | string;
}

/** The account as the server sends it. Timestamps are ISO 8601 strings. */
export interface ServerMetadata {
  username?: string | null;
  nickname?: string | null;
  email?: string | null;
  unverifiedEmail?: string | null;
  previouslyConfirmedEmail?: string | null;
  phoneNumber?: string | null;
  type?: string | null;
  /**
   * When this is merged into the user's record, a null list leaves the groups stored on the device
   * as they are, while an empty one replaces them.
   */
  groups?: string[] | null;
  diseases?: string[] | null;
  doNotTrack?: boolean;
  /**
   * Until this is set, `mergeUserMetaData` doesn't save the profile for the sign-in screens.
   */
  onboardingDoneOnDate?: string | null;
  onboardingState?: OnboardingState;
  channels?: string[];
  country?: string | null;
  timezone?: string | null;
  acceptedPrivacyVersion?: number;
  acceptedPrivacyTimestamp?: string | null;
  acceptedTermsOfUseVersion?: number;
  acceptedTermsOfUseTimestamp?: string | null;
  acceptedTrackingTimestamp?: string | null;
  sex?: string | null;
  birthdate?: string | null;
  favouriteFoodItems?: number[] | null;
  timestampLastModified?: string | null;
  accessToken?: string | null;
  /**
   * Fields not listed above are accepted but typed as unknown, so they must be narrowed before
   * use.
   */
  [further: string]: unknown;
}

export const authAccessTokens = () => refreshTokenApi.post<TokenPair>(`${djangoAuthUriV4}/access-tokens/`);

export const getUserMetadata = () => api.get<ServerMetadata>(`/${djangoAuthUriV4}/metadata/`);

/**
 * Takes `password` out, so that it isn't sent along with the other fields.
 */
export function patchMetadata({ password: _, ...fields }: Record<string, unknown>) {
  return api.patch<ServerMetadata>(`${djangoAuthUriV4}/metadata/`, fields);
}

/** After the deletion the session can't be renewed any more. A retry then identifies the account by the token from the first attempt. */
export const deleteAccount = () =>
  api.delete(`${djangoAuthUriV4}/metadata/`, { headers: { 'Access-Token': getDeletionToken() ?? undefined } });

export const patchDeviceCountry = (country: string) => api.patch(`${djangoAuthUri}/device/`, { country });
export const changeEmail = (email: string) => api.patch(`${djangoAuthUri}/email/`, { email });

/**
 * The first of two steps: the `tx_id` in the answer must be passed to `verifyPasswordChangePin`
 * together with the PIN.
 */
export const startPasswordChange = (current_password: string, new_password: string) =>
  api.post<{ tx_id: string; expires_at: string }>(`${djangoAuthUriV4}/password/change/start/`, { current_password, new_password });
export const verifyPasswordChangePin = (tx_id: string, pin: string) =>
  api.post(`${djangoAuthUriV4}/password/change/verify/`, { tx_id, pin });

/**
 * The empty object matters: without data, the client would remove the content type from the
 * request.
 */
export const obtainKabelwerkToken = () => refreshTokenApi.post<{ token: string }>(`${djangoAuthUriV4}/access-tokens/kabelwerk/`, {});

export const requestHealthData = () => api.post(`${djangoAuthUriV4}/data-export/request/`);
export const handleInteroperabilityFHIRImport = () => api.get<string>(`${djangoAuthUriV4}/data-export/fhir/`);

/** Resolves to the report that was sent. */
export const epaExportApi = () => api.post<string>('/v4/auth/epa-export/');

/** The headers for file uploads and downloads, which don't go through the clients. */
export const transferHeaders = (accessToken: string, contentType: string) => ({
  'Access-Token': accessToken,
  'Accept-Language': getCurrentAppLocale(),
  ...userAgentHeader(`Kelvo/${buildNumber()} android`),
  'Content-Type': contentType,
});

/** 200: the zip is at `filePath`. 204: not ready yet. */
export async function getLatestHealthData({
  accessToken,
  filePath,
  signal,
}: {
  /**
   * Must still be valid: the download runs outside `api`, so nothing renews the token here.
   */
  accessToken: string;
  filePath: string;
  signal?: AbortSignal;
}) {
  // The address is joined without a separator, so the slash between the two parts must come from
  // the constants.
  const data = await downloadToFile({
    url: `${apiConfig.djangoBaseUrl}${djangoAuthUriV4}/data-export/latest/`,
    toFile: filePath,
    headers: transferHeaders(accessToken, 'application/zip'),
    signal,
  });
  return { statusCode: data.statusCode, data };
}
