import { uuid1, uuid4 } from '@kelvo/platform/cryptography';
import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { emptyText, no, zero } from '../properties';
import { copierOf, recordClass } from '../recordClass';

/** The app's language. There is one such record. */
export class UserSetting {
  static readonly schema = {
    name: 'UserSetting',
    primaryKey: 'realmIdString',
    properties: { realmIdString: 'text', language: 'text?' },
  } as const satisfies ObjectSchema;

  realmIdString = uuid1();
  language?: string | null;
}

/** A card of the dashboard. */
export class Activity extends recordClass({
  name: 'Activity',
  primaryKey: 'id',
  properties: {
    id: 'integer',
    order: zero,
    action: emptyText,
    track: emptyText,
    image: emptyText,
    title: emptyText,
    subtitle: emptyText,
    url: emptyText,
    itemId: 'integer?',
  },
}) {}

/** Stored before it is sent, so that it isn't lost without a network. */
export class Feedback {
  static readonly schema = {
    name: 'Feedback',
    primaryKey: 'id',
    properties: { id: 'text', rating: 'integer', message: emptyText, isSent: no },
  } as const satisfies ObjectSchema;

  id = uuid4();
  rating: number;
  message: string;
  isSent = false;

  constructor({ rating, message }: { rating?: number | null; message?: string | null } = {}) {
    this.rating = rating ?? 0;
    this.message = message ?? '';
  }
}

export const ReminderSchema = {
  name: 'Reminder',
  primaryKey: 'realmIdString',
  properties: {
    realmIdString: 'text',
    hour: 'integer?',
    minute: 'integer?',
    reminderDefaultNameKey: 'text?',
    reminderName: 'text?',
    isActive: 'boolean?',
    /** A bit for each weekday, Monday first: 65 is Monday and Sunday. */
    activeOnWeekdays: 'integer?',
    isSmartReminder: 'boolean?',
    isDeleted: 'boolean',
  },
} as const satisfies ObjectSchema;

export const copyReminder = copierOf(ReminderSchema);

/** What only this device knows of a user who is not signed in: somebody else is. It waits here until he comes back. */
export const UnsentWorkSchema = {
  name: 'UnsentWork',
  primaryKey: 'username',
  properties: {
    username: 'text',
    /** As JSON. */
    records: { type: 'text', default: '{}' },
    /** The names of the photos and other files that belong to it. */
    photos: 'list<text>',
  },
} as const satisfies ObjectSchema;

/** What was being written when the app went out of sight. */
export const UnsavedTextSchema = {
  name: 'UnsavedText',
  primaryKey: 'form',
  properties: { form: 'text', text: 'text' },
} as const satisfies ObjectSchema;

/** Part of old files; nothing writes or reads it. */
export const ChatMessageSchema = {
  name: 'ChatMessage',
  primaryKey: '_id',
  properties: { _id: 'integer', createdAt: emptyText, text: emptyText, type: { type: 'text', default: 'message' }, userId: 'integer' },
} as const satisfies ObjectSchema;
