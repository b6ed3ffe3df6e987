import { accountByEmail, DEMO_PASSWORD, DEMO_RECOVERY_CODE } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { createDevice, openTestApp } from '../testing/testApp';

test('only the demo account of Paul is asked for a rating, until the app has reported the outcome', async () => {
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

test('only the latest feedback is kept when there is too much', async () => {
  const server = await openTestApp();
  const { session } = await server.signUp('ada@example.org', createDevice());
  for (let rating = 1; rating <= 100; rating++) {
    await server.send('POST', '/api/feedback/feedback/', { rating }, session);
  }
  const { feedback } = server.context.personalParts(accountByEmail(server.context, 'ada@example.org') as Account);
  const { given } = feedback as { given: { rating: number }[] };
  expect(given.length).toBeLessThan(100);
  expect(given.at(-1)?.rating).toBe(100);
  server.close();
});
