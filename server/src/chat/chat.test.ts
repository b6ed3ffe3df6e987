import { once } from 'node:events';

import { WebSocket } from 'ws';

import { openChatServer } from '../testing/chatServer';
import { createDevice, openTestApp } from '../testing/testApp';

test('nobody gets in without a session, and what no client sends harms nobody', async () => {
  const app = await openTestApp();
  const { port, stop } = await openChatServer(app);
  const { refreshToken, accessToken } = await app.signUp('bo@example.org', createDevice());
  const { data } = await app.send('POST', '/api/v4/auth/access-tokens/kabelwerk/', {}, { 'Kelvo-Token': refreshToken });
  const connect = (token: string) => new WebSocket(`ws://localhost:${port}/socket/user/websocket?token=${token}`);
  const [refusal] = (await once(connect(accessToken), 'error')) as [Error];
  expect(refusal.message).toContain('403');

  const socket = connect(data.token ?? '');
  await once(socket, 'open');
  const ask = async (topic: string, event: string, body: object) => {
    socket.send(JSON.stringify(['1', '1', topic, event, body]));
    const [answer] = (await once(socket, 'message')) as [Buffer];
    return (JSON.parse(answer.toString()) as { status: string }[])[4]?.status;
  };
  expect(await ask('private', 'phx_join', {})).toBe('ok');
  expect(await ask('room:999', 'phx_join', {})).toBe('error'); // somebody else's
  expect(await ask('private', 'set_attributes', { attributes: [['x']] })).toBe('error');
  socket.send('{');
  await once(socket, 'close');

  await app.send('POST', '/api/v4/auth/logout/', { tokens: [accessToken, refreshToken] });
  await once(connect(data.token ?? ''), 'error');
  await stop();
  app.close();
});
