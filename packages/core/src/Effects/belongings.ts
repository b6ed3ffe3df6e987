import { type PersonalRecords } from '@kelvo/database';

interface PersonalFiles {
  folder: string;
  /** Which of the folder's files are personal, by their names; all of them unless given. */
  name?: RegExp;
  /** The names, without endings, of those that only this device has; all of them unless given. */
  onlyHere?: () => readonly string[];
}

/**
 * What of a feature belongs to the one who is signed in. When somebody else signs in on the device, all of it leaves, and what
 * only this device knows waits, encrypted, until its owner is back.
 */
export interface Belongings<State = object> {
  /**
   * Types of records. `true`: only this device knows them. `false`: the server does. A query finds those that it doesn't know
   * yet: `TrackingData: 'needsSync == true'`.
   */
  records?: PersonalRecords;
  /**
   * Fields of slices that outlive the run. `true`: only this device knows them. `false`: the next start can do without. What isn't
   * named here isn't stored. The slices themselves need no mention: each starts anew, unless the store says that it is shared.
   */
  slices?: { readonly [Name in keyof State]?: { readonly [Field in keyof State[Name]]?: boolean } };
  /** Keys of the plain store, or patterns for those that hold an id. */
  keys?: readonly (string | RegExp)[];
  /** They stay in their place while they wait, so their names must be new ones each time. */
  files?: readonly PersonalFiles[];
}
