import { localDatabase, mapRealmTrackingDataToTrackingData, type TrackingData } from '@kelvo/database';

import { type TrackingWarningTypes } from '../trackingTypes';
import { givesWarning, warningTypes } from './healthWarnings';

interface Warning {
  id: string;
  type: string;
}

const storedWarning = ({ id }: Warning) => localDatabase.objectForPrimaryKey('TrackingWarning', id);

function replace(old: readonly Warning[], next: readonly Warning[]): void {
  localDatabase.delete(old.flatMap((warning) => storedWarning(warning) ?? []));
  next.forEach((warning) => localDatabase.create('TrackingWarning', warning, 'all'));
}

/** Whether the stored version of the entry has already triggered this warning on the same day. The user may have confirmed it since. */
function hasWarned(type: TrackingWarningTypes, entry: TrackingData, edited: readonly TrackingData[]): boolean {
  const stored = localDatabase.objectForPrimaryKey('TrackingData', entry.realmIdString);
  return (
    !!stored &&
    stored.timestamptracking?.toDateString() === entry.timestamptracking?.toDateString() &&
    givesWarning(type, mapRealmTrackingDataToTrackingData(stored), edited)
  );
}

/**
 * Adds and removes the warnings of entries that are about to be stored. Call it in the same write, before storing the entries: if the app
 * is ended, the disk holds both or neither. Returns a function that undoes the change; call that inside a write, too.
 */
export function noteWarnings(entries: readonly TrackingData[]): () => void {
  const added: Warning[] = [];
  const removed: Warning[] = [];
  for (const entry of entries) {
    for (const type of warningTypes) {
      const warning = { id: `${type} ${entry.realmIdString}`, type };
      const isDue = givesWarning(type, entry, entries);
      const isWaiting = !!storedWarning(warning);
      if (isDue && !isWaiting && !hasWarned(type, entry, entries)) {
        added.push(warning);
      } else if (!isDue && isWaiting) {
        removed.push(warning);
      }
    }
  }
  replace(removed, added);
  return () => replace(added, removed);
}

export const waitingWarnings = (waiting: readonly Warning[]): TrackingWarningTypes[] =>
  warningTypes.filter((type) => waiting.some((warning) => warning.type === type));

export const nextWarning = (waiting: readonly Warning[]): TrackingWarningTypes | undefined => waitingWarnings(waiting)[0];

/** Deletes the warning for all entries that triggered it, because the user confirms it only once. */
export function confirmWarning(type: TrackingWarningTypes): void {
  localDatabase.write(() => localDatabase.delete(localDatabase.objects('TrackingWarning').filtered('type == $0', type)));
}
