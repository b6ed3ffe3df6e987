import { type Message, type Room } from 'kabelwerk';

import { nowMs } from '../clock';
import { type ChatMessage, type ChatRoom, type RoomEvents } from './types';

const DOUBTFUL_MS = 120_000;

/** Wraps a room of the chat client so that no message is lost and each appears only once. */
export function openRoom(room: Room, read: (message: Message) => ChatMessage, { onReady, onMessages }: RoomEvents): ChatRoom {
  const known = new Map<number, ChatMessage>();
  const unanswered = new Set<(message: ChatMessage) => void>();
  /**
   * The last message, as long as it is unclear whether it was sent. It may still arrive after a failure, so a user who soon taps "send"
   * again with the same text means the same message.
   */
  let doubtful: { words: string; newest: number; until: number } | undefined;

  // The same message can arrive as a response, as an event and again after a reconnect. Its id shows that it is the same.
  const add = (messages: readonly Message[]) => {
    const fresh = messages.filter(({ id }) => !known.has(id)).map(read);
    fresh.forEach((message) => known.set(message.id, message));
    fresh.forEach((message) => unanswered.forEach((check) => check(message)));
    onMessages([...known.values()].sort((a, b) => a.id - b.id));
  };

  room.on('message_posted', (message) => add([message]));
  room.on('ready', ({ messages }) => {
    add(messages);
    onReady();
  });
  room.connect();

  return {
    async send(text) {
      const words = text.trim();
      const newest = doubtful?.words === words && nowMs() < doubtful.until ? doubtful.newest : Math.max(0, ...known.keys());
      // An earlier message with the same text doesn't prove that this one has arrived.
      const isThis = (message: ChatMessage) => message.isOwn && message.id > newest && message.text.trim() === words;
      let check = (_: ChatMessage) => {};
      // If the connection breaks before the response arrives, the client reports a failure, and the user would send the message twice. But
      // after the reconnect the message itself arrives, which proves that it was sent.
      const seen = new Promise<void>((resolve) => {
        check = (message) => isThis(message) && resolve();
      });
      if (![...known.values()].some(isThis)) {
        unanswered.add(check);
        doubtful = { words, newest, until: nowMs() + DOUBTFUL_MS };
        const answered = room.postMessage({ text }).then((message) => add([message]));
        await Promise.race([answered, seen]).finally(() => unanswered.delete(check));
      }
      doubtful = undefined;
    },
    async loadEarlier() {
      const { messages } = await room.loadEarlier();
      add(messages);
      return messages.length > 0;
    },
    async markRead() {
      if (known.size > 0) {
        await room.moveMarker();
      }
    },
    async setAttributes(attributes) {
      await room.updateAttributes(attributes);
    },
    close: () => room.disconnect(),
  };
}
