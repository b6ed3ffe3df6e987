/*
 * Runs the chat over real network connections, because its subject is what happens to sockets: who
 * may open one, which requests close it, and when the server ends it. The first test goes through
 * one user's session from login to logout, and its steps build on each other. The second uses
 * plain TCP, to break connections in ways that a WebSocket client would not.
 */
import { once } from 'node:events';
import { connect as connectTo } from 'node:net';
import { setImmediate } from 'node:timers/promises';

import { WebSocket } from 'ws';

import { openChatServer } from '../testing/chatServer';
import { createDevice, openTestApp } from '../testing/testApp';

test('the chat is open only during a valid session, and malformed or excessive requests do no harm', async () => {
  const app = await openTestApp();
  const { port, stop } = await openChatServer(app);
  const { refreshToken, accessToken } = await app.signUp('bo@example.org', createDevice());
  // The chat has a token of its own, which is issued for the refresh token. The access token is
  // refused below.
  const { data } = await app.send('POST', '/api/v4/auth/access-tokens/kabelwerk/', {}, { 'Kelvo-Token': refreshToken });
  const connect = (token: string) => new WebSocket(`ws://localhost:${port}/socket/user/websocket?token=${token}`);
  const [refusal] = (await once(connect(accessToken), 'error')) as [Error];
  expect(refusal.message).toContain('403');

  const open = async () => {
    const socket = connect(data.token ?? '');
    await once(socket, 'open');
    const ask = async (topic: string, event: string, body: object) => {
      socket.send(JSON.stringify(['1', '1', topic, event, body]));
      // Skips messages without a ref, which are not replies. Every request has the ref "1", so a
      // socket must wait for one answer before it asks again.
      for (;;) {
        const [text] = (await once(socket, 'message')) as [Buffer];
        const [, ref, , , answer] = JSON.parse(text.toString()) as [string, string, string, string, { status: string; response: object }];
        if (ref) {
          return answer;
        }
      }
    };
    return { socket, ask };
  };
  const { socket, ask } = await open();
  const joined = await ask('private', 'phx_join', {});
  expect(joined.status).toBe('ok');
  expect((await ask('room:999', 'phx_join', {})).status).toBe('error'); // another user's room
  expect((await ask('private', 'set_attributes', { attributes: [['x']] })).status).toBe('error');

  // When the response takes too long, the user taps "send" again.
  const [number] = (joined.response as { room_ids: number[] }).room_ids;
  const room = `room:${number}`;
  expect((await ask(`${room}:1`, 'phx_join', {})).status).toBe('error'); // the server stores all joined topics, so it refuses unknown ones
  const post = async (text: string) => ((await ask(room, 'post_message', { text })).response as { id: number }).id;
  const first = await post('Hello?');
  // The same text again yields the id of the first message, so a second tap doesn't post it twice.
  expect(await post('Hello?')).toBe(first);
  const answer = (text: string) => app.app.request(`/support/${number}`, { method: 'POST', body: new URLSearchParams({ text }) });
  await answer('Are you well?');
  expect(await post('Hello?')).not.toBe(first); // the team has written since, so the same text is a new message
  app.clock.now += 600_000;
  expect(await post('Hello?')).not.toBe(first);
  socket.send('{');
  await once(socket, 'close');
  // `JSON.parse` can read this record, but `JSON.stringify` fails on it: stored in a room, it would make the support page fail.
  const endless = `${'{"a":'.repeat(9000)}1${'}'.repeat(9000)}`;
  const { socket: odd } = await open();
  // Written as text, because `JSON.stringify` would already fail here in the test.
  odd.send(`["1","1","${room}","set_attributes",{"attributes":{"x":${endless}}}]`);
  await once(odd, 'close');
  expect((await app.app.request('/support')).status).toBe(200);
  // A client that keeps sending requests without reading the replies is disconnected before they fill the memory.
  const { socket: deaf } = await open();
  // A paused socket reads nothing, so the replies pile up on the server's side.
  deaf.pause();
  while (deaf.readyState === WebSocket.OPEN) {
    deaf.send(JSON.stringify(['x'.repeat(60_000), '1', 'phoenix', 'heartbeat', {}]));
    // Gives the event loop a turn. Without it neither side could handle its connection, and
    // `readyState` would never change.
    await setImmediate();
  }

  // After the logout one connection sends a request and the other only listens, since the server
  // has to end both.
  const [asking, listening] = [await open(), await open()];
  await listening.ask(room, 'phx_join', {});
  const heard = jest.fn();
  // Attached after the join has been answered, so that this reply isn't counted.
  listening.socket.on('message', heard);
  await app.send('POST', '/api/v4/auth/logout/', { tokens: [accessToken, refreshToken] });
  asking.socket.send(JSON.stringify(['1', '1', room, 'list_messages', {}]));
  await once(asking.socket, 'close');
  // A new message would normally go to everyone in the room. Here it must close the listening
  // connection instead of reaching it.
  await answer('Your result is here.');
  await once(listening.socket, 'close');
  expect(heard).not.toHaveBeenCalled();
  await once(connect(data.token ?? ''), 'error');
  await stop();
  app.close();
});

test('the server survives connections that are reset, and can be stopped while a client keeps its connection open', async () => {
  const app = await openTestApp();
  const { port, stop } = await openChatServer(app);
  const ask = () => {
    // With `allowHalfOpen` the client doesn't close its side when the server closes its own, so
    // `stop` can't count on the client's help.
    const client = connectTo({ port, host: 'localhost', allowHalfOpen: true });
    client.write('GET /socket/user/websocket HTTP/1.1\r\nHost: localhost\r\nConnection: Upgrade\r\nUpgrade: websocket\r\n\r\n');
    return client;
  };
  // A reset can arrive at different moments of the server's work, so one round would prove little.
  for (let round = 0; round < 20; round++) {
    const client = ask();
    await once(client, 'connect');
    client.resetAndDestroy();
    await once(client, 'close');
  }
  const waiting = ask();
  expect(String(await once(waiting, 'data'))).toContain('403');
  await stop();
  // Only now does the client let go: `stop` had to finish before this.
  waiting.destroy();
  app.close();
});
