/*
 * Sends the requests that create an account, save the progress of the onboarding and change the
 * account's metadata. A registration takes three calls in order: start, confirm, finish. The first
 * two each answer with a token, which the caller must store with `setRegisterToken` before the
 * next call, because nothing here stores it. The last one returns the tokens of the session.
 */
import { api } from '../clients/api';
import { loginApi } from '../clients/plainClients';
import { getAccessToken, getRegisterToken } from '../session/sessionValues';
import { type OnboardingState, type ServerMetadata } from './account';

/**
 * A function, not a constant, because the stored token changes between the steps of a
 * registration.
 */
const registrationToken = () => ({ headers: { 'Registration-Token': getRegisterToken() ?? '' } });

export interface RegistrationForm {
  nickname: string;
  email: string;
  password: string;
  diseases: string[];
  acceptedTermsOfUseTimestamp: string;
  acceptedTermsOfUseVersion: number;
  acceptedPrivacyTimestamp: string;
  acceptedPrivacyVersion: number;
}

export interface FinishedRegistration {
  accessToken: string;
  refreshToken: string;
  device: number;
  recoveryCode: string;
}

export const startRegistration = (form: RegistrationForm) => api.post<{ token: string }>('/v4/auth/registration/start/', form);
export const confirmEmail = ({ code }: { code: string }) =>
  loginApi.post<{ token: string }>('v4/auth/registration/confirm/', { code }, registrationToken());
export const finishRegistration = ({ key }: { key: string }) =>
  api.post<FinishedRegistration>('v4/auth/registration/finish/', { key }, registrationToken());

/** Until the account exists, the server stores the progress of the onboarding with the registration. */
function metadataPlace(): [path: string, options: { headers?: Record<string, string> }] {
  // The access token decides, even if a registration token is still stored.
  if (getAccessToken()) {
    return ['/v4/auth/metadata/', {}];
  }
  return ['v4/auth/registration/metadata/', getRegisterToken() ? registrationToken() : {}];
}

export function submitOnboardingState({ onboardingState }: { onboardingState: OnboardingState }) {
  // Chosen anew for each call, so the same function works before and after the account exists.
  const [path, options] = metadataPlace();
  return api.patch<{ onboardingState: OnboardingState }>(path, { onboardingState }, options);
}

export function getOnboardingState() {
  const [path, options] = metadataPlace();
  return api.get<{ onboardingState?: OnboardingState }>(path, options);
}

/**
 * Goes straight to the account's metadata, unlike `submitOnboardingState`, so it needs an account.
 * The date and an empty state travel in one request.
 */
export const submitOnboardingDoneOnDate = ({ onboardingDoneOnDate }: { onboardingDoneOnDate: string }) =>
  api.patch<ServerMetadata>('/v4/auth/metadata/', { onboardingDoneOnDate, onboardingState: {} });

/**
 * The type `object` accepts any fields, so the compiler doesn't check the names that callers of
 * the two aliases below pass.
 */
const patchAccount = (fields: object) => api.patch<ServerMetadata>('/v4/auth/metadata/', { ...fields });

export const updateUserMetaData = patchAccount;
export const updatePolicies = patchAccount;
export const submitTrackingContentTimeStamp = ({
  acceptedTrackingTimestamp,
  doNotTrack,
}: {
  acceptedTrackingTimestamp: string | null;
  doNotTrack: boolean;
}) => patchAccount({ acceptedTrackingTimestamp, doNotTrack });
/**
 * The server takes a list: "radio" is sent as `channels: ["radio"]`.
 */
export const submitMarketingChannel = ({ marketingChannel }: { marketingChannel: string }) =>
  patchAccount({ channels: [marketingChannel] });

/** An entry of the server's directory of doctors. `street` ends with the house number. */
export interface Doctor {
  id: number;
  name: string;
  address: { street: string; postal_code: string; city: string };
}

/** The doctor who prescribed the app. `ref_id` is omitted when the user typed in all the details. */
export interface PrescribingDoctor {
  ref_id?: number;
  name: string;
  /**
   * A `Doctor` from the search doesn't fit here as it is: the house number must be split from
   * `street`, and `postal_code`, a string, becomes the number `postcode`.
   */
  address: { street: string; number: number; postcode: number; city: string };
}

export const submitDocInfo = ({ docInfo }: { docInfo: PrescribingDoctor }) => patchAccount({ doctor: docInfo });

export const submitPhoneNumber = ({ phoneNumber }: { phoneNumber: string }) => api.patch('/v4/auth/phone-number/', { phoneNumber });
export const confirmPhoneNumber = ({ code }: { code: string }) => api.post('/v4/auth/phone-number/confirm/', { code });

/** The signal lets a newer search abort this one. */
export const searchDoctors = (q: string, signal?: AbortSignal) =>
  api.get<{ results: Doctor[] }>('v4/auth/hcp/search/', { params: { q }, signal });
