import { nowMs } from '@kelvo/platform/clock';

import { localDatabase } from '../../localDatabase';
import { mapRealmTrackingDataToTrackingData } from '../mappers';
import { type TrackingData } from '../TrackingData';

/**
 * Finds entries that a download of the journal lacks; call it when the download starts. Another device may have deleted such an entry, but
 * the server may also have lost it, or it moved between two pages during the download. So `takeMissing`, called after the last page, marks
 * the missing entries for upload: the server's answer tells which of them are deleted.
 */
export function compareWithDownload() {
  const start = nowMs();
  const waiting = localDatabase.objects('TrackingData').filtered('needsSync == true');
  const listed = new Set(waiting.map(({ realmIdString }) => realmIdString));
  return {
    add: (page: readonly { realmIdString: string }[]) => page.forEach(({ realmIdString }) => listed.add(realmIdString)),
    takeMissing(): TrackingData[] {
      const missing = localDatabase
        .objects('TrackingData')
        .filtered('deleted == false')
        .filter(({ realmIdString, timestampLastModified, needsSync }) => {
          const isOlder = timestampLastModified !== null && timestampLastModified.getTime() < start;
          return isOlder && !needsSync && !listed.has(realmIdString);
        });
      if (missing.length > 0) {
        localDatabase.write(() => missing.forEach((entry) => (entry.needsSync = true)));
      }
      return missing.map(mapRealmTrackingDataToTrackingData);
    },
  };
}
