import { type AppAction, authenticateSuccess, defineAction } from '../Effects';

const type = <const Name extends string>(name: Name) => `[auth] ${name}` as const;

export interface RenewedToken {
  token?: string | null;
}

/** The session has a token: from now on the store counts the user as signed in. */
export const fetchAccessTokenSuccess = defineAction(type('FETCH_ACCESS_TOKEN_SUCCESS'), (accessToken: RenewedToken) => ({ accessToken }));
export const postMetadataActionCreator = defineAction(type('POST_METADATA'));
export const postMetadataErrorActionCreator = defineAction(type('POST_METADATA_ERROR'), (statusCode: number) => ({ statusCode }));
/** The upload worked: a lock that the server reported earlier is over. */
export const postMetadataSuccess = defineAction(type('POST_METADATA_SUCCESS'), (uploaded: Record<string, unknown>) => ({ uploaded }));
export const setCountryCode = defineAction(type('SET_COUNTRY_CODE'), (countryCode: string | null) => ({ countryCode }));

export interface AuthState {
  accessToken: RenewedToken | null;
  isFetching: boolean;
  statusCode: number;
  credentials: string | null;
  token: string | null;
  /** The only persisted field. */
  previousCountryCode: string | null;
  logoutTimestamp: number | null;
  isLoggingOut: boolean;
}
export interface WithAuth {
  auth: AuthState;
}

const initialState: AuthState = {
  accessToken: null,
  isFetching: false,
  statusCode: 0,
  credentials: null,
  token: null,
  previousCountryCode: null,
  logoutTimestamp: null,
  isLoggingOut: false,
};

export function auth(state: AuthState = initialState, action: AppAction): AuthState {
  if (fetchAccessTokenSuccess.match(action)) {
    return { ...state, accessToken: action.accessToken };
  }
  if (postMetadataActionCreator.match(action)) {
    return { ...state, isFetching: true };
  }
  if (postMetadataErrorActionCreator.match(action)) {
    return { ...state, isFetching: false, statusCode: action.statusCode };
  }
  if (postMetadataSuccess.match(action)) {
    return { ...state, isFetching: false, statusCode: 200 };
  }
  if (authenticateSuccess.match(action)) {
    // The server can lock the app in its response to an upload. A sign-in ends that lock, too: most users upload nothing for days.
    return { ...state, statusCode: 200 };
  }
  return setCountryCode.match(action) ? { ...state, previousCountryCode: action.countryCode } : state;
}

export const getAuthHeader = ({ auth: { credentials } }: WithAuth): string | null => (credentials ? `basic ${credentials}` : null);

/** Whether the slice holds a token, which the launch or the sign-in has put there. */
export const isAuthenticated = ({ auth: { credentials, token, accessToken } }: WithAuth): boolean =>
  Boolean(credentials || token || accessToken?.token);

export interface AuthEmailPasswordState {
  email: string;
  password: string;
  didFinishOnboarding: boolean;
}

/** Older versions signed in through this slice; nothing changes it any more. */
export const authEmailPasswordReducer = (
  state: AuthEmailPasswordState = { email: '', password: '', didFinishOnboarding: false },
): AuthEmailPasswordState => state;
