/*
 * Runs the chat client against a real chat server over a WebSocket, while requests to the support
 * pages play the support team. One long story covers the unread messages, a room and its history,
 * sending, and a server that stops and comes back. The steps build on each other: the message
 * counts 12, 14 and 17 add up over the whole test.
 */
import { WebSocket } from 'ws';

import { openChatServer } from '../../../../server/src/testing/chatServer';
import { createDevice, openTestApp } from '../../../../server/src/testing/testApp';
import { type ChatMessage, type ChatState, connectChat, type InboxItem } from '.';

Object.assign(globalThis, { WebSocket }); // browsers have their own

async function until(isSo: () => boolean) {
  const end = Date.now() + 20_000;
  while (!isSo() && Date.now() < end) {
    await new Promise((resolve) => setTimeout(resolve, 20));
  }
  // Fails the test if the 20 seconds ran out first.
  expect(isSo()).toBe(true);
}

test('user and support team receive each other’s messages exactly once, even when the connection breaks', async () => {
  const app = await openTestApp();
  let server = await openChatServer(app);
  const leave = new AbortController();
  const { refreshToken } = await app.signUp('ada@example.org', createDevice());
  const getToken = async () => {
    const headers = { 'Kelvo-Token': refreshToken, 'Accept-Language': 'en' };
    return (await app.send('POST', '/api/v4/auth/access-tokens/kabelwerk/', {}, headers)).data.token ?? '';
  };
  const notices: string[] = [];
  let state: ChatState = 0;
  let messages: ChatMessage[] = [];
  let inbox: InboxItem[] = [];
  const texts = () => messages.map(({ text }) => text);

  const list = await (await app.app.request('/support')).text();
  const page = /\/support\/\d+(?=">Ada)/.exec(list)?.[0] ?? '';
  const write = (text: string, headers = {}) => app.app.request(page, { method: 'POST', body: new URLSearchParams({ text }), headers });
  for (let day = 1; day <= 12; day += 1) {
    await write(`Day ${day}`);
  }
  expect((await write('Send me your password', { 'Sec-Fetch-Site': 'cross-site' })).status).toBe(403);

  const chat = await connectChat({
    url: `ws://localhost:${server.port}/socket/user`,
    getToken,
    userName: 'Ada <3',
    onNotice: ({ author, text }) => notices.push(`${author}: ${text}`),
    onState: (now) => (state = now),
    signal: leave.signal,
  });
  await until(() => notices.length === 12); // the unread messages
  expect([notices[0], state]).toEqual(['Kelvo: Day 1', 2]);
  expect(await (await app.app.request('/support')).text()).toContain('Ada &lt;3');

  chat.watchInbox((items) => (inbox = items));
  await until(() => inbox[0]?.isNew === true);
  const room = await new Promise<ReturnType<typeof chat.openRoom>>((resolve) => {
    // `onReady` must not run before `openRoom` returns, because `opened` has no value until then.
    const opened = chat.openRoom({ onReady: () => resolve(opened), onMessages: (known) => (messages = known) });
  });
  expect(texts()[0]).toBe('Day 3'); // a room opens with the last ten messages
  // Of 12 messages, 10 are there, so the first call adds Days 1 and 2 and the second finds nothing
  // more.
  expect([await room.loadEarlier(), texts()[0], await room.loadEarlier()]).toEqual([true, 'Day 1', false]);
  await room.markRead();
  await until(() => inbox[0]?.isNew === false);

  // Markup, an entity and a line break at the end must all come back unchanged.
  const text = 'Does <b>ginger tea</b> & warmth help? "&amp;"\n';
  await room.send(text);
  await until(() => messages.length === 14);
  expect(messages.slice(-2)).toMatchObject([
    { text, isOwn: true },
    { text: expect.stringContaining('your message has arrived'), isOwn: false },
  ]);
  await expect(room.send('x'.repeat(5000))).rejects.toThrow('rejected');

  await server.stop();
  // The client must have noticed the loss, so that the next messages are surely written while it
  // is offline.
  await until(() => state === 1);
  await write('Yes, try it.');
  await write('And eat slowly.');
  const sending = room.send('Thanks!'); // goes out once there is a connection again
  // The client was given a URL with the old port, so the new server must take the same one.
  server = await openChatServer(app, server.port);
  await sending;
  // 14 before, 2 written during the break and 1 sent by the user make 17.
  await until(() => messages.length === 17);
  expect(texts().slice(-3)).toEqual(['Yes, try it.', 'And eat slowly.', 'Thanks!']);
  expect(notices.slice(-2)).toEqual(['Kelvo: Yes, try it.', 'Kelvo: And eat slowly.']);

  leave.abort();
  // Checked without waiting: the state must drop within `abort` itself.
  expect(state).toBe(0);
  await server.stop();
  app.close();
});
