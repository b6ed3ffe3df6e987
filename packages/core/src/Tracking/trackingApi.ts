import {
  getTrackingDataToSync,
  localDatabase,
  type MealItem,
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

import { didPostRequestSucceed } from '../Api';
import { type EpicDependencies } from '../Effects';

type Server = EpicDependencies['server'];

// What does not arrive keeps its mark in the database and is sent again after the next sign-in or start, or before a report is written.

/** The server finds the foods by their ids. */
function mealToPost({ awaitedFoodIds, ...meal }: MealItem) {
  const awaited = awaitedFoodIds.filter((awaitedId) => !meal.foodItemSchemas.some(({ id }) => id === awaitedId));
  const foodItemSchemas = [...meal.foodItemSchemas, ...awaited.map((id) => ({ id }))];
  return { ...meal, foodItemSchemas, foodItems: foodItemSchemas.map(({ id }) => ({ id })) };
}

/** A list may take a while to be sent; what was saved again meanwhile goes its own way and must not be undone. */
function isOutdated({ realmIdString, timestampLastModified }: TrackingData): boolean {
  const newest = localDatabase.objectForPrimaryKey('TrackingData', realmIdString)?.timestampLastModified;
  return !!newest && !!timestampLastModified && newest > timestampLastModified;
}

async function sendPhoto(server: Server, realmIdString: string, photoName: string): Promise<void> {
  const plainCopy = `${temporary}/${uuid4()}.jpg`;
  try {
    if (server.getAccessToken()) {
      await decryptFile(getMealItemImageFullPath(photoName), plainCopy);
      const { statusCode, jsonData } = await server.postMealItemImage({ realmIdString, imagePath: plainCopy });
      if (didPostRequestSucceed(statusCode)) {
        syncMealItemImage(jsonData, photoName);
      }
    }
  } catch {
    // sent again later
  } finally {
    await files.unlink(plainCopy).catch(() => undefined); // there is none if it could not be decrypted
  }
}

/** By meal. */
const lastPhotos = new Map<string, Promise<void>>();

/**
 * Takes the photo from the device and clears its mark once it has arrived. The server keeps the photo of a meal that comes last, so
 * one waits for the other.
 */
export function sendMealItemImageToBackend(server: Server, realmIdString: string, photoName: string): Promise<void> {
  const before = lastPhotos.get(realmIdString) ?? Promise.resolve();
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

/** After a sign-in a photo is sent on its own account and behind its entry, whichever comes first. */
const photosUnderWay = new Set<string>();

export async function sendWaitingPhoto(server: Server, photoName: string): Promise<void> {
  const [meal] = localDatabase.objects('MealItem').filtered('imagePath == $0 AND needsImageSync == true', photoName);
  if (meal && !photosUnderWay.has(photoName)) {
    photosUnderWay.add(photoName);
    await sendMealItemImageToBackend(server, meal.realmIdString, photoName);
    photosUnderWay.delete(photoName);
  }
}

/** Rejects when the server can't be reached or refuses. */
export async function sendMealItem(server: Server, meal: MealItem): Promise<void> {
  const { status } = await server.postMealItem(mealToPost(meal));
  if (didPostRequestSucceed(status)) {
    syncMealItem(meal);
  }
}

async function postEntry(server: Server, entry: TrackingData): Promise<boolean> {
  let hasNews = false;
  try {
    if (isOutdated(entry)) {
      return hasNews;
    }
    const { status, data } = await server.postTrackingData({ ...entry, mealItems: entry.mealItems.map(mealToPost) });
    if (didPostRequestSucceed(status)) {
      hasNews = syncTrackingData(data);
    }
    const [meal] = entry.mealItems;
    if (meal?.imagePath) {
      void sendWaitingPhoto(server, meal.imagePath);
    }
  } catch {
    // sent again later
  }
  return hasNews;
}

const LONGEST_WAIT_MS = 5000;
const entriesUnderWay = new Set<Promise<boolean>>();

/** Answers whether another device's version of the entry has come back. */
export function sendEntry(server: Server, entry: TrackingData): Promise<boolean> {
  const sending = postEntry(server, entry).finally(() => entriesUnderWay.delete(sending));
  entriesUnderWay.add(sending);
  return sending;
}

/** Whoever asks the server about the journal waits for this first: it would answer without the entries that are still on their way. */
export const entriesHaveArrived = (): Promise<unknown> | undefined =>
  entriesUnderWay.size > 0 ? within(LONGEST_WAIT_MS, Promise.all(entriesUnderWay)).catch(() => undefined) : undefined;

/** So many entries are sent at once. */
export const CHUNK_SIZE = 50;
const LONGEST_SENDING_MS = 10_000;

/** Sends what has not arrived, without waiting for the next start. Answers whether another device's version of an entry has come back. */
export async function sendWaitingEntries(server: Server): Promise<boolean> {
  await entriesHaveArrived();
  const waiting = getTrackingDataToSync();
  let hasNews = false;
  let isOver = false; // somebody else may be signed in by then
  const send = async () => {
    for (let first = 0; first < waiting.length && !isOver; first += CHUNK_SIZE) {
      const answers = await Promise.all(waiting.slice(first, first + CHUNK_SIZE).map((entry) => sendEntry(server, entry)));
      hasNews ||= answers.includes(true);
    }
  };
  await within(LONGEST_SENDING_MS, send()).catch(() => undefined);
  isOver = true;
  return hasNews;
}
