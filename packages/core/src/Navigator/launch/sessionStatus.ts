/** What kind of user starts the app. The numbers also map back to their names. */
export enum UserSessionStatus {
  LOGGED_OUT_NO_DEVICE_KEY = 0,
  LOGGED_IN = 1,
  LOGGED_OUT = 2,
  NO_DATA = 3,
  NOT_ONBOARDED = 4,
  /** The user asked to delete their account, and the app was closed before the server answered. */
  DELETING = 5,
}

/** Thrown when the server can't be reached, so that callers don't mistake this for a signed-out user. */
export class ServerUnreachableError extends Error {
  override name = 'ServerUnreachableError';
}
