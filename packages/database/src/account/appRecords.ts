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

/** A small task that the server suggests, such as reading an article. */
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

/** Stored before it is sent, so that it isn't lost when the device is offline. */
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
    /** One bit per weekday, Monday being the lowest: 65 means Monday and Sunday. */
    activeOnWeekdays: 'integer?',
    isSmartReminder: 'boolean?',
    isDeleted: 'boolean',
  },
} as const satisfies ObjectSchema;

export const copyReminder = copierOf(ReminderSchema);

/** Data of a user that exists only on this device, kept while somebody else is signed in. The user gets it back at the next sign-in. */
export const UnsentWorkSchema = {
  name: 'UnsentWork',
  primaryKey: 'username',
  properties: {
    username: 'text',
    /** `WaitingWork` as JSON. */
    records: { type: 'text', default: '{}' },
    /** The names, without extensions, of the photos and other files that are kept for the user. */
    photos: 'list<text>',
  },
} as const satisfies ObjectSchema;

/** Unfinished text of a form, kept while the app is in the background: the system may end the app there. */
export const UnsavedTextSchema = {
  name: 'UnsavedText',
  primaryKey: 'form',
  properties: { form: 'text', text: 'text' },
} as const satisfies ObjectSchema;

/** Only in the schema because old database files contain it. Nothing reads or writes it. */
export const ChatMessageSchema = {
  name: 'ChatMessage',
  primaryKey: '_id',
  properties: { _id: 'integer', createdAt: emptyText, text: emptyText, type: { type: 'text', default: 'message' }, userId: 'integer' },
} as const satisfies ObjectSchema;
