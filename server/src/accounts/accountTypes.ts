/** The account's record as the app reads and patches it; dates are ISO texts. */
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
  /** Allergies and intolerances, by the words of the food tags. */
  allergies: string[];
  onboardingDoneOnDate: string | null;
  onboardingState: { screen?: string; step?: string };
  timestampLastModified: string;
  [field: string]: unknown;
}

/** The one device that may use the account. */
export interface Device {
  id: number;
  /** Public keys: SPKI in base-64. */
  key: string;
  biometricKey?: string;
  /** How often the biometric key has signed; many devices don't count. */
  signatures?: number;
}

/** One sign-in; its tokens are good as long as it is listed. */
export interface Session {
  id: string;
  /** Seconds since 1970, as in its newest refresh token. */
  expires: number;
  /** Until its first request: the answer that held its tokens may have been lost. */
  isUnseen?: true;
  /** Until it asks for the journal: its user is still on the sign-in screens. */
  isOutside?: true;
}

/** The recovery code that the user came in with. It holds until he has noted the next one: till then it is all that he has. */
interface UsedCode {
  hash: string;
  /** The session that it has opened. */
  session: string;
  /** The next code came with that session's tokens, as after a password reset. */
  bringsNext?: boolean;
  /** The device that got the next code. */
  nextOnDevice?: number;
}

/** As the app reads it. */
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
  /** The linked device may still call the account by it. */
  formerEmail?: string;
  device: Device | null;
  sessions: Session[];
  /** The insured people who may sign in with their health ID. */
  healthIds?: HealthId[];
  /** Demo accounts also take the fixed demo recovery code, again and again. */
  demo?: boolean;
}
