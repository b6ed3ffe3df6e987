/** What kind of user starts the app. The numbers also map back to their names. */
export enum UserSessionStatus {
  LOGGED_OUT_NO_DEVICE_KEY = 0,
  LOGGED_IN = 1,
  LOGGED_OUT = 2,
  NO_DATA = 3,
  NOT_ONBOARDED = 4,
  /** Has asked for the deletion of his account, and the app was closed before the server answered. */
  DELETING = 5,
}

/** Nobody may be signed out because a server was out of reach. */
export class ServerUnreachableError extends Error {
  override name = 'ServerUnreachableError';
}
