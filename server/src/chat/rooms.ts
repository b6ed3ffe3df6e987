import { allAccounts } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Language } from '../http/language';

export type Side = 'user' | 'support';

export interface StoredMessage {
  id: number;
  from: Side;
  text: string;
  at: string;
}

/** Each user has one room, in which the support team answers. */
export interface Room {
  id: number;
  /** The user's name in the chat: their nickname, until the app sends another name. */
  name: string;
  language: Language;
  attributes: Record<string, unknown>;
  messages: StoredMessage[];
  /** The id of the last message that each side has seen. */
  seen: Record<Side, number>;
}

const numbersOf = (context: ServerContext) => context.state('chat', () => ({ lastRoom: 0, lastMessage: 0 }));

export const roomOf = (context: ServerContext, account: Account): Room =>
  context.personal(account, 'chat', () => ({
    id: (numbersOf(context).lastRoom += 1),
    name: account.metadata.nickname,
    language: 'de',
    attributes: {},
    messages: [],
    seen: { user: 0, support: 0 },
  }));

export const allRooms = (context: ServerContext): Room[] => allAccounts(context).map((account) => roomOf(context, account));

export function addMessage(context: ServerContext, room: Room, from: Side, text: string, at = context.now()): StoredMessage {
  const message = { id: (numbersOf(context).lastMessage += 1), from, text, at: at.toISOString() };
  room.messages.push(message);
  return message;
}
