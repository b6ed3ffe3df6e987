import { uuid1 } from '@kelvo/platform/cryptography';
import { type ObjectSchema } from '@kelvo/platform/objectDatabase';

import { type FormatMessage, type MessageDescriptor } from '../messages';

/** A tag has a text to show and a key that entries store. */
export abstract class TagWrapper {
  abstract getLocalizedName(formatMessage: FormatMessage): string;
  abstract getBackendKey(): string;
}

/** A tag that comes with the app. */
export class Tag extends TagWrapper {
  constructor(
    readonly intlMessageDescriptor: MessageDescriptor,
    readonly backendKey: string,
  ) {
    super();
  }

  getLocalizedName(formatMessage: FormatMessage): string {
    return formatMessage(this.intlMessageDescriptor);
  }

  getBackendKey(): string {
    return this.backendKey;
  }
}

export const tagSeparator = '|';

/** Entries join the keys of their tags with "|", so a name that contains "|" would be read back as two tags. */
export const customTagName = (text: string): string => text.replaceAll(tagSeparator, '/');

/** A tag of the user's own; its name is its key. */
export class CustomTag extends TagWrapper {
  static readonly schema = {
    name: 'CustomTag',
    primaryKey: 'realmId',
    properties: { realmId: 'text?', name: 'text?', trackingType: 'text?', orderingNumber: 'integer?', deleted: 'boolean' },
  } as const satisfies ObjectSchema;

  name: string;
  deleted = false;

  constructor(
    name: string,
    public trackingType: string,
    public orderingNumber: number,
    public realmId: string = uuid1(),
  ) {
    super();
    this.name = customTagName(name);
  }

  getLocalizedName(_formatMessage?: FormatMessage): string {
    return this.name;
  }

  getBackendKey(): string {
    return this.name;
  }
}
