import { createDevice, openTestApp } from '../testing/testApp';

test('all activities are returned in the requested language, but none to an app that already has them', async () => {
  const server = await openTestApp();
  const { session } = await server.signUp('ada@example.org', createDevice());
  const get = (query: string, language: string) =>
    server.send('GET', `/api/journey/suggestions/${query}`, undefined, { 'Accept-Language': language, ...session });
  const [german, english, again] = await Promise.all([get('', 'de'), get('', 'en'), get('?timestamp=1773133200', 'de')]);
  expect(german.data).toHaveLength(8);
  expect(german.data).toMatchObject({ 0: { id: 1, action: 'ENTER_EMAIL', track: 'onboarding', title: 'E-Mail-Adresse hinzufügen' } });
  expect(english.data).toMatchObject({ 0: { title: 'Add your email address' }, 3: { itemId: expect.any(Number) } });
  expect(again.data).toEqual([]);
  server.close();
});
