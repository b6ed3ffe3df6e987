/** The account's record as the app reads and patches it; dates are ISO strings. */
export interface Metadata {
  username: string;
  nickname: string;
  email: string;
  unverifiedEmail: string;
  previouslyConfirmedEmail: string;
  phoneNumber: string;
  type: string;
  groups: string[];
  diseases: string[];
  favouriteFoodItems: number[];
  /** Allergies and intolerances, as keys of the food tags, such as "lactose". */
  allergies: string[];
  onboardingDoneOnDate: string | null;
  onboardingState: { screen?: string; step?: string };
  timestampLastModified: string;
  [field: string]: unknown;
}

/** The one device that may use the account. */
export interface Device {
  id: number;
  /** The device's public key, like `biometricKey` as SPKI in base-64. */
  key: string;
  biometricKey?: string;
  /** The signature counter that came with the last biometric sign-in. Many devices don't count and always send 0. */
  signatures?: number;
}

/** One sign-in. Its tokens are valid only while it is listed in `Account.sessions`. */
export interface Session {
  id: string;
  /** When the session's newest refresh token expires, in seconds since 1970. */
  expires: number;
  /** Set until the session's first request: before that, the response that contained its tokens may have been lost. */
  isUnseen?: true;
  /** Set until the session's first request to the journal: before that, the user is still on the sign-in screens. */
  isOutside?: true;
}

/** The recovery code with which the user last signed in. It stays valid until they have noted the next one, so they always have one. */
interface UsedCode {
  hash: string;
  /** The id of the session that was opened with this code. */
  session: string;
  /** True when the response with that session's tokens also contained the next code, as after a password reset. */
  bringsNext?: boolean;
  /** The id of the device that received the next code. `undefined` until one has. */
  nextOnDevice?: number;
}

/** In the format that the app expects. */
export interface HealthId {
  /** The insured person's number. */
  id: string;
  organization_name: string;
}

export interface Account {
  id: string;
  metadata: Metadata;
  passwordHash: string;
  recoveryCodeHash: string | null;
  usedCode?: UsedCode;
  /** The email address before the last change. The linked device may sign in with it until it has used the new one. */
  formerEmail?: string;
  device: Device | null;
  sessions: Session[];
  /** The insured people who may sign in with their health ID. */
  healthIds?: HealthId[];
  /** Demo accounts also take the fixed demo recovery code, again and again. */
  demo?: boolean;
}
