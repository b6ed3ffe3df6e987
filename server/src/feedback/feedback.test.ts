import { DEMO_PASSWORD, DEMO_RECOVERY_CODE } from '../accounts';
import { openTestApp } from '../testing/testApp';

test('Paul is asked to rate the app until he has answered, and others never', async () => {
  const server = await openTestApp();
  const signIn = async (name: string) => {
    const credentials = { email: `${name}@kelvo.example`, password: DEMO_PASSWORD };
    const { data } = await server.send('POST', '/api/v4/auth/login/password/', credentials);
    const token = { 'Login-Token': data.loginToken ?? '' };
    const recovered = await server.send('POST', '/api/v4/auth/login/recovery/', { code: DEMO_RECOVERY_CODE }, token);
    return { 'Access-Token': recovered.data.accessToken ?? '' };
  };
  const isAsked = async (session: Record<string, string>) =>
    (await server.send('GET', '/api/feedback/feedback-tracker/anybody/', undefined, session)).data;

  expect(await isAsked(await signIn('mia'))).toEqual({ show_rating_modal: false });
  const paul = await signIn('paul');
  expect(await isAsked(paul)).toEqual({ show_rating_modal: true });
  await server.send('POST', '/api/feedback/feedback-tracker/', { submission: false }, paul);
  expect(await isAsked(paul)).toEqual({ show_rating_modal: false });
  server.close();
});
