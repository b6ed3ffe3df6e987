import { setAccessToken, setRefreshToken } from '../../../../Api';

export interface SessionAnswer {
  status: number;
  data: { accessToken?: string; refreshToken?: string };
}

/** Throws if the response contains no tokens: the user is not signed in then, whatever the status is. */
export function tokensIn({ status, data: { accessToken, refreshToken } }: SessionAnswer) {
  if (status !== 200 || !accessToken || !refreshToken) {
    throw new Error(`The sign-in was answered with ${status} and without a session`);
  }
  return { accessToken, refreshToken };
}

/** Saves the tokens from the response to a sign-in. */
export async function storeSession(answer: SessionAnswer) {
  const tokens = tokensIn(answer);
  await setAccessToken(tokens.accessToken);
  await setRefreshToken(tokens.refreshToken);
  return tokens;
}
