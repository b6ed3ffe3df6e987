/*
 * Checks how `openRoom` decides whether a repeated text is a retry or a new message. The fake room
 * rejects every post, while the test delivers messages and moves the clock by hand, so each `send`
 * depends only on what has arrived and how much time has passed.
 */
import { type Message, type Room } from 'kabelwerk';

import { setClock } from '../clock';
import { openRoom } from './room';
import { type ChatMessage } from './types';

test('a message that seemed to fail and arrives late is not sent twice', async () => {
  let time = 0;
  setClock(() => time);
  let tell = (_: Message) => {};
  const postMessage = jest.fn<Promise<Message>, [{ text: string }]>().mockRejectedValue(new Error('Timeout'));
  const slow: Partial<Room> = {
    // Keeps the listener for posted messages in `tell`, so the test can deliver them itself. The
    // comma expression then returns a string, as `on` must.
    on: (event: string, listener: (value: never) => void) => (event === 'message_posted' && (tell = listener as typeof tell), event),
    connect: () => {},
    postMessage,
  };
  const message = (id: number, text: string) => ({ id, text }) as Message;
  const read = ({ id, text }: Message) => ({ id, text, isOwn: true }) as ChatMessage;
  const room = openRoom(slow as Room, read, { onReady: () => {}, onMessages: () => {} });

  tell(message(1, 'Thanks!')); // an earlier message with the same text
  await expect(room.send('Thanks!')).rejects.toThrow('Timeout');
  await expect(room.send('Thanks! ')).rejects.toThrow('Timeout'); // it has not arrived yet, so it goes out again
  tell(message(2, 'Thanks!'));
  // The first failure noted 1 as the newest id. Message 2 is newer and has the same text, so this
  // call resolves without posting.
  await room.send('Thanks!');
  expect(postMessage).toHaveBeenCalledTimes(2);

  await expect(room.send('Thanks!')).rejects.toThrow('Timeout'); // the user sends the same text again, on purpose
  tell(message(3, 'Thanks!'));
  // One hour is past the two minutes for which a failure stays doubtful. So the next call counts
  // from id 3 instead of 2, doesn't take message 3 for its own, and posts.
  time += 3_600_000;
  await expect(room.send('Thanks!')).rejects.toThrow('Timeout');
  expect(postMessage).toHaveBeenCalledTimes(4);
  setClock(null);
});
