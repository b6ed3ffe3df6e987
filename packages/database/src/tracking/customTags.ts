import { localDatabase } from '../localDatabase';
import { copierOf } from '../recordClass';
import { type Stored } from '../recordTypes';
import { CustomTag, customTagName, type Tag } from './tags';
import { getTrackingTypeEnumValues } from './kinds/trackingTypes';

let predefinedTags: (trackingType: string) => readonly Tag[] = () => [];

/** Sets the function that returns the predefined tags. They are defined next to the app's texts, which this package can't import. */
export function setTagSource(source: (trackingType: string) => readonly Tag[]): void {
  predefinedTags = source;
}

const copyTag = copierOf(CustomTag.schema);

export const mapCustomTagToRealmCustomTag = (tag: CustomTag) => ({ ...copyTag(tag), name: customTagName(tag.name) });

export function mapRealmCustomTagToCustomTag(stored: Stored<'CustomTag'>): CustomTag {
  const { name, trackingType, orderingNumber, realmId, ...values } = copyTag(stored);
  return Object.assign(new CustomTag(name ?? '', trackingType ?? '', orderingNumber ?? 0, realmId ?? undefined), values);
}

export function getActiveCustomTagsForTrackingType(trackingType: string): CustomTag[] {
  return localDatabase
    .objects('CustomTag')
    .filtered('deleted == false AND trackingType == $0', trackingType)
    .sorted('orderingNumber')
    .map(mapRealmCustomTagToCustomTag);
}

/** The number that places a new tag after the others of its type. Their count would be wrong, because deleted tags leave gaps. */
export const getNextOrderingNumber = (trackingType: string): number =>
  (getActiveCustomTagsForTrackingType(trackingType).at(-1)?.orderingNumber ?? -1) + 1;

/** Finds a deleted tag that the user has typed in again, so that it can be restored. */
export function getDeletedCustomTagFromTagNameAndTrackingType(name: string, trackingType: string): CustomTag | undefined {
  const [deleted] = localDatabase
    .objects('CustomTag')
    .filtered('deleted == true AND trackingType == $0 AND name == $1', trackingType, customTagName(name));
  return deleted && mapRealmCustomTagToCustomTag(deleted);
}

/** The tag to show for a stored key. An unknown key is shown as it is. */
export function getTagFromKey(key: string, trackingType: string): Tag | CustomTag {
  return predefinedTags(trackingType).find((tag) => tag.getBackendKey() === key) ?? new CustomTag(key, trackingType, -1);
}

/** Restores the user's own tags from the entries that use them. Must be called inside a write transaction. */
export function restoreCustomTags(entries: readonly { trackingType: string; tagKeys: readonly string[] }[]): void {
  const predefined = new Set(getTrackingTypeEnumValues().flatMap((type) => predefinedTags(type).map((tag) => tag.getBackendKey())));
  // Without the predefined tags, every tag would look like the user's own.
  if (predefined.size === 0) {
    return;
  }
  const known = new Set(localDatabase.objects('CustomTag').map(({ trackingType, name }) => `${trackingType} ${name}`));
  for (const { trackingType, tagKeys } of entries) {
    for (const key of tagKeys.filter((tagKey) => !predefined.has(tagKey) && !known.has(`${trackingType} ${tagKey}`))) {
      const tag = new CustomTag(key, trackingType, getNextOrderingNumber(trackingType));
      localDatabase.create('CustomTag', mapCustomTagToRealmCustomTag(tag));
      known.add(`${trackingType} ${key}`);
    }
  }
}
