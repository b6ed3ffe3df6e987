import { randomUUID } from 'node:crypto';

import { type ServerContext } from '../context';

/** A mail or text message that the real backend would have sent. */
export interface Message {
  id: string;
  sent: string;
  /** An e-mail address or a phone number. */
  to: string;
  /** The id of the account with which the message is deleted. Omitted for a sign-up, which has no account yet. */
  account?: string;
  language: 'de' | 'en';
  subject: string;
  text: string;
  /** Shown large, ready to be copied. */
  code?: string;
  /** A path on this server, opened from the message. */
  link?: string;
}

const KEPT = 200;

export const messagesOf = (context: ServerContext): Message[] => context.state('inbox', () => []);

export function addMessage(context: ServerContext, message: Omit<Message, 'id' | 'sent'>): void {
  const messages = messagesOf(context);
  messages.unshift({ ...message, id: randomUUID(), sent: context.now().toISOString() });
  messages.length = Math.min(messages.length, KEPT);
}

export function messagesTo(messages: readonly Message[], address: string | undefined): readonly Message[] {
  return address ? messages.filter(({ to }) => to.toLowerCase() === address.toLowerCase()) : messages;
}

/** Assigns earlier messages to these addresses to the account, so that they are deleted with it. */
export function claimMessages(context: ServerContext, account: string, addresses: readonly (string | undefined)[]): void {
  for (const message of messagesOf(context)) {
    if (!message.account && addresses.includes(message.to)) {
      message.account = account;
    }
  }
}

export function forgetMessages(context: ServerContext, account: string): void {
  const messages = messagesOf(context);
  messages.splice(0, Infinity, ...messages.filter((message) => message.account !== account));
}
