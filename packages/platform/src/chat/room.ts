import { type Message, type Room } from 'kabelwerk';

import { type ChatMessage, type ChatRoom, type RoomEvents } from './types';

/** The room as the service's client has it, with each message once and no message lost. */
export function openRoom(room: Room, read: (message: Message) => ChatMessage, { onReady, onMessages }: RoomEvents): ChatRoom {
  const known = new Map<number, ChatMessage>();
  const unanswered = new Set<(message: ChatMessage) => void>();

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
      const newest = Math.max(0, ...known.keys());
      let check = (_: ChatMessage) => {};
      // If the line breaks between the message and its answer, the client reports a failure, and the user would send it twice.
      // But the message itself comes back once there is a connection again.
      const seen = new Promise<void>((resolve) => {
        check = ({ id, isOwn, text: arrived }) => {
          // An earlier one with the same words says nothing about this one.
          if (isOwn && id > newest && arrived.trim() === text.trim()) {
            resolve();
          }
        };
      });
      unanswered.add(check);
      const answered = room.postMessage({ text }).then((message) => add([message]));
      await Promise.race([answered, seen]).finally(() => unanswered.delete(check));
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
