import { randomUUID } from 'node:crypto';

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

export function addMessage(messages: Message[], message: Omit<Message, 'id' | 'sent'>, now: Date): void {
  messages.unshift({ ...message, id: randomUUID(), sent: now.toISOString() });
  messages.length = Math.min(messages.length, KEPT);
}

export function messagesTo(messages: readonly Message[], address: string | undefined): readonly Message[] {
  return address ? messages.filter(({ to }) => to.toLowerCase() === address.toLowerCase()) : messages;
}
