import { randomUUID } from 'node:crypto';

import { type ServerContext } from '../context';

/** A mail or text message that the real backend would have sent. */
export interface Message {
  id: string;
  sent: string;
  /** An e-mail address or a phone number. */
  to: string;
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

export function forgetMessages(context: ServerContext, addresses: readonly (string | undefined)[]): void {
  const messages = messagesOf(context);
  messages.splice(0, Infinity, ...messages.filter(({ to }) => !addresses.includes(to)));
}
