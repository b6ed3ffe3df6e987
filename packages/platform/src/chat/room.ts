import { type Message, type Room } from 'kabelwerk';

import { nowMs } from '../clock';
import { type ChatMessage, type ChatRoom, type RoomEvents } from './types';

const DOUBTFUL_MS = 120_000;

/** The room as the service's client has it, with each message once and no message lost. */
export function openRoom(room: Room, read: (message: Message) => ChatMessage, { onReady, onMessages }: RoomEvents): ChatRoom {
  const known = new Map<number, ChatMessage>();
  const unanswered = new Set<(message: ChatMessage) => void>();
  /** What seemed to fail may still arrive. Whoever taps "send" again soon after means the same message. */
  let doubtful: { words: string; newest: number; until: number } | undefined;

  // The same message can come as an answer, as an event and after a broken connection: its number tells.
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
      // An earlier one with the same words says nothing about this one.
      const isThis = (message: ChatMessage) => message.isOwn && message.id > newest && message.text.trim() === words;
      let check = (_: ChatMessage) => {};
      // If the line breaks between the message and its answer, the client reports a failure, and the user would send it twice.
      // But the message itself comes back once there is a connection again.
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
