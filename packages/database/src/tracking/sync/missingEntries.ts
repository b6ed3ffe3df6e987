import { nowMs } from '@kelvo/platform/clock';

import { localDatabase } from '../../localDatabase';
import { mapRealmTrackingDataToTrackingData } from '../mappers';
import { type TrackingData } from '../TrackingData';

/**
 * Compares the journal with its download, from the start of that. The server doesn't list what another device has deleted; but neither
 * what it has lost, nor what changed places while the pages were read. So `takeMissing`, after the last page, marks what was not listed for
 * another upload, whose answer tells what has become of it.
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
