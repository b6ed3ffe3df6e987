import {
  getMealItemImageUrisToSync,
  getTrackingDataToSync,
  localDatabase,
  type MealItem,
  type Stored,
  syncMealItem,
  syncMealItemImage,
  syncTrackingData,
  type TrackingData,
} from '@kelvo/database';
import { decryptFile } from '@kelvo/database/files';
import { getMealItemImageFullPath } from '@kelvo/database/photos';
import { within } from '@kelvo/platform/clock';
import { uuid4 } from '@kelvo/platform/cryptography';
import { files, temporary } from '@kelvo/platform/files';
import { isAxiosError } from 'axios';

import { didPostRequestSucceed, isRejection } from '../Api';
import { type EpicDependencies } from '../Effects';

type Server = EpicDependencies['server'];

// Records that fail to upload keep `needsSync` or `needsImageSync` in the database. They are retried after the next sign-in or app start;
// entries also before a report is created, and photos before a data export.

/** The meal in the server's format, which identifies foods by their ids. Foods that this device has not downloaded yet are included. */
function mealToPost({ awaitedFoodIds, ...meal }: MealItem) {
  const awaited = awaitedFoodIds.filter((awaitedId) => !meal.foodItemSchemas.some(({ id }) => id === awaitedId));
  const foodItemSchemas = [...meal.foodItemSchemas, ...awaited.map((id) => ({ id }))];
  return { ...meal, foodItemSchemas, foodItems: foodItemSchemas.map(({ id }) => ({ id })) };
}

/**
 * Whether the entry was saved again since it was put on the list of uploads, which may take a while. The newer version is uploaded
 * separately and must not be overwritten.
 */
function isOutdated({ realmIdString, timestampLastModified }: TrackingData): boolean {
  const newest = localDatabase.objectForPrimaryKey('TrackingData', realmIdString)?.timestampLastModified;
  return !!newest && !!timestampLastModified && newest > timestampLastModified;
}

/** Resolves to false when a retry may succeed, because the server didn't answer or had a fault. */
async function sendPhoto(server: Server, realmIdString: string, photoName: string): Promise<boolean> {
  const plainCopy = `${temporary}/${uuid4()}.jpg`;
  let isReadable = false;
  try {
    if (!server.getAccessToken()) {
      return false;
    }
    await decryptFile(getMealItemImageFullPath(photoName), plainCopy);
    isReadable = true;
    const { statusCode, jsonData } = await server.postMealItemImage({ realmIdString, imagePath: plainCopy });
    if (jsonData) {
      syncMealItemImage(jsonData, photoName);
    }
    return !!jsonData || statusCode === 500 || isRejection(statusCode);
  } catch {
    return !isReadable; // a photo that can't be decrypted would fail again; others are sent again later
  } finally {
    await files.unlink(plainCopy).catch(() => undefined); // the copy doesn't exist if the decryption failed
  }
}

/** The latest upload of a photo for each meal, by the meal's `realmIdString`. */
const lastPhotos = new Map<string, Promise<boolean>>();

/**
 * Uploads a photo of a meal and clears `needsImageSync` once it has arrived. The server keeps the last photo that it receives for a meal,
 * so each upload waits for the previous one of the same meal.
 */
function sendMealItemImageToBackend(server: Server, realmIdString: string, photoName: string): Promise<boolean> {
  const before = lastPhotos.get(realmIdString) ?? Promise.resolve(true);
  const sending = before
    .then(() => sendPhoto(server, realmIdString, photoName))
    .finally(() => {
      if (lastPhotos.get(realmIdString) === sending) {
        lastPhotos.delete(realmIdString);
      }
    });
  lastPhotos.set(realmIdString, sending);
  return sending;
}

/** Whether every entry with this meal was deleted. Its photo stays marked for upload: another device may restore the entry. */
function isDeleted({ realmIdString, isFavourite }: Stored<'MealItem'>): boolean {
  const entries = localDatabase.objects('TrackingData').filtered('mealItems.realmIdString == $0', realmIdString);
  return !isFavourite && entries.length > 0 && entries.every(({ deleted }) => deleted);
}

/** The running uploads by photo. After a sign-in, the retry of photos and the upload of an entry would both send the same one. */
const photosUnderWay = new Map<string, Promise<boolean>>();

export async function sendWaitingPhoto(server: Server, photoName: string): Promise<boolean> {
  const [meal] = localDatabase.objects('MealItem').filtered('imagePath == $0 AND needsImageSync == true', photoName);
  if (!meal || isDeleted(meal)) {
    return true;
  }
  const sending = photosUnderWay.get(photoName) ?? sendMealItemImageToBackend(server, meal.realmIdString, photoName);
  photosUnderWay.set(photoName, sending);
  return sending.finally(() => photosUnderWay.delete(photoName));
}

const LONGEST_PHOTO_MS = 30_000;

/**
 * Uploads all waiting photos now instead of after the next app start. Rejects when one of them may not have reached the server. Photos that
 * are damaged or that the server refuses are skipped: they would otherwise prevent every data export.
 */
export async function sendWaitingPhotos(server: Server): Promise<void> {
  for (const photoName of getMealItemImageUrisToSync()) {
    if (!(await within(LONGEST_PHOTO_MS, sendWaitingPhoto(server, photoName)))) {
      throw new Error('A photo did not reach the server');
    }
  }
}

/** Rejects when the server can't be reached or refuses the meal. */
export async function sendMealItem(server: Server, meal: MealItem): Promise<void> {
  const { status } = await server.postMealItem(mealToPost(meal));
  if (didPostRequestSucceed(status)) {
    syncMealItem(meal);
  }
}

/**
 * - `answered`: the server has stored or refused the entry, or can't process it.
 * - `replaced`: the server returned a later version of the entry from another device, which then replaced the local one.
 * - `unanswered`: the server can't be reached or is overloaded, so a retry may succeed.
 */
type EntryUpload = 'answered' | 'replaced' | 'unanswered';

async function postEntry(server: Server, entry: TrackingData): Promise<EntryUpload> {
  try {
    if (isOutdated(entry)) {
      return 'answered';
    }
    const { status, data } = await server.postTrackingData({ ...entry, mealItems: entry.mealItems.map(mealToPost) });
    const hasNews = didPostRequestSucceed(status) && syncTrackingData(data);
    const [meal] = entry.mealItems;
    if (meal?.imagePath) {
      void sendWaitingPhoto(server, meal.imagePath);
    }
    return hasNews ? 'replaced' : 'answered';
  } catch (error) {
    // Sent again later. An internal server error may be caused by this very entry, which must not prevent reports for ever.
    const status = isAxiosError(error) ? error.response?.status : undefined;
    return status === 500 || isRejection(status) ? 'answered' : 'unanswered';
  }
}

const LONGEST_WAIT_MS = 5000;
const entriesUnderWay = new Set<Promise<EntryUpload>>();

export function sendEntry(server: Server, entry: TrackingData): Promise<EntryUpload> {
  const sending = postEntry(server, entry).finally(() => entriesUnderWay.delete(sending));
  entriesUnderWay.add(sending);
  return sending;
}

/**
 * Resolves when the running uploads of entries have ended, or after `LONGEST_WAIT_MS`. Await it before asking the server for anything that
 * is calculated from the journal: the answer would lack these entries. `undefined` when no upload is running.
 */
export const waitForEntryUploads = (): Promise<unknown> | undefined =>
  entriesUnderWay.size > 0 ? within(LONGEST_WAIT_MS, Promise.all(entriesUnderWay)).catch(() => undefined) : undefined;

/** The number of entries that are uploaded in parallel. */
export const CHUNK_SIZE = 50;
const LONGEST_SENDING_MS = 10_000;

/**
 * Uploads all waiting entries now instead of after the next app start. `isComplete` is false when the server has not answered all of them
 * in time. `hasNews` is true when it returned a later version of an entry from another device.
 */
export async function sendWaitingEntries(server: Server): Promise<{ isComplete: boolean; hasNews: boolean }> {
  await waitForEntryUploads();
  const waiting = getTrackingDataToSync();
  const uploads: EntryUpload[] = [];
  let isOver = false; // stops `send` after the time limit: another user may have signed in by then
  const send = async () => {
    for (let first = 0; first < waiting.length && !isOver; first += CHUNK_SIZE) {
      uploads.push(...(await Promise.all(waiting.slice(first, first + CHUNK_SIZE).map((entry) => sendEntry(server, entry)))));
    }
  };
  await within(LONGEST_SENDING_MS, send()).catch(() => undefined);
  isOver = true;
  return {
    isComplete: uploads.length === waiting.length && !uploads.includes('unanswered'),
    hasNews: uploads.includes('replaced'),
  };
}
