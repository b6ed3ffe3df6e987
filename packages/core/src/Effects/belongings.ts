import { type PersonalRecords } from '@kelvo/database';

interface PersonalFiles {
  folder: string;
  /** Matches the names of the personal files in the folder. When omitted, all files in it are personal. */
  name?: RegExp;
  /** Returns the names, without extension, of the personal files that exist only on this device. When omitted, all of them do. */
  onlyHere?: () => readonly string[];
}

/**
 * A feature's data that belongs to the signed-in user. When another user signs in on this device, all of it is removed. Data that only this
 * device has is kept, encrypted, until its owner signs in again.
 */
export interface Belongings<State = object> {
  /**
   * Types of database records. `true`: they exist only on this device. `false`: the server has them. A query selects those that the server
   * doesn't have yet, such as `TrackingData: 'needsSync == true'`.
   */
  records?: PersonalRecords;
  /**
   * The fields of slices that are persisted. When another user signs in, fields with `true` are kept for their owner; those with `false`
   * are dropped. Slices needn't be listed to be reset for the next user: the store resets all that it doesn't mark as shared.
   */
  slices?: { readonly [Name in keyof State]?: { readonly [Field in keyof State[Name]]?: boolean } };
  /** Keys of the plain store, or patterns for keys that contain an id. */
  keys?: readonly (string | RegExp)[];
  /** Files stay in their folder while another user is signed in. Their names must be unique, or that user's files could overwrite them. */
  files?: readonly PersonalFiles[];
}
