import { EventEmitter } from 'node:events';

import { dayIn } from '../accounts';
import { type ServerContext } from '../context';
import { automaticReplies } from './automaticReplies';
import { addMessage, type Room, type Side, type StoredMessage } from './rooms';

const REPEATED_MS = 120_000;
const isAutomaticReply = (text: string) => Object.values(automaticReplies).includes(text);

interface Events {
  posted: [room: Room, message: StoredMessage];
  seen: [room: Room, side: Side];
}

/** Connects users and the support team: emits an event for each new message and each moved read marker. */
export class Hub extends EventEmitter<Events> {
  readonly #context: ServerContext;

  constructor(context: ServerContext) {
    super();
    this.#context = context;
  }

  post(room: Room, from: Side, text: string): StoredMessage {
    const repeated = from === 'user' ? this.#repeated(room, text) : undefined;
    if (repeated) {
      return repeated;
    }
    const isFirstOfDay = from === 'user' && !this.#wroteToday(room);
    const message = addMessage(this.#context, room, from, text);
    this.emit('posted', room, message);
    this.see(room, from, message.id);
    if (isFirstOfDay) {
      this.emit('posted', room, addMessage(this.#context, room, 'support', automaticReplies[room.language]));
    }
    return message;
  }

  /** Moves the read marker of this side, but never back and never beyond the last message. */
  see(room: Room, side: Side, id: number): void {
    const last = room.messages.at(-1)?.id ?? 0;
    const seen = Math.max(room.seen[side], Math.min(id, last));
    if (seen !== room.seen[side]) {
      room.seen[side] = seen;
      this.emit('seen', room, side);
    }
  }

  /**
   * The user's last message, if this text repeats it soon after: the response got lost, and the user sent the message again. Once the
   * support team has written in between, the same text is a new message: a second "Yes" answers a second question.
   */
  #repeated({ messages }: Room, text: string): StoredMessage | undefined {
    const last = messages.findLast(({ from, text: words }) => from === 'user' || !isAutomaticReply(words));
    const isRecent = last && Math.abs(this.#context.now().getTime() - Date.parse(last.at)) < REPEATED_MS;
    return isRecent && last.from === 'user' && last.text.trim() === text.trim() ? last : undefined;
  }

  #wroteToday({ messages }: Room): boolean {
    const dayOf = (moment: number) => dayIn('Europe/Berlin', moment);
    const last = messages.findLast(({ from }) => from === 'user');
    return last !== undefined && dayOf(Date.parse(last.at)) === dayOf(this.#context.now().getTime());
  }
}
