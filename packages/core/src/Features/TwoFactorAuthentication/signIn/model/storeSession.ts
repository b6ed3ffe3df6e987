import { setAccessToken, setRefreshToken } from '../../../../Api';

interface Answer {
  status: number;
  data: { accessToken?: string; refreshToken?: string };
}

/** Keeps the tokens with which the server answers a sign-in. Without them the user is not signed in, whatever the status says. */
export async function storeSession({ status, data: { accessToken, refreshToken } }: Answer) {
  if (status !== 200 || !accessToken || !refreshToken) {
    throw new Error(`The sign-in was answered with ${status} and without a session`);
  }
  await setAccessToken(accessToken);
  await setRefreshToken(refreshToken);
  return { accessToken, refreshToken };
}
