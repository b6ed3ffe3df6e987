/*
 * Runs the tracking epics against a local database, temporary files and a fake server, and checks
 * what is stored, what is uploaded and when. A typical test opens records with
 * `initTrackingActionCreator`, edits them through further actions and saves; the success action
 * then hands the saved entries to the upload epic. Results are read from the journal's state, from
 * `localDatabase` and from what the server recorded. Two kinds of waiting must be kept apart:
 * pauses between chunks pass when a test advances the controlled clock, while work on photo files
 * is polled with `until`.
 */
import { localDatabase, MealItem, saveMealItem, saveTrackingDataArrayToRealm, takeOverJournal, type TrackingData } from '@kelvo/database';
import { readEncryptedFile } from '@kelvo/database/files';
import { deleteFavouriteMealItem, getMealItemImageFullPath, storeFavouriteMealItem } from '@kelvo/database/photos';
import { files, temporary } from '@kelvo/platform/files';
import { AxiosError, type AxiosResponse } from 'axios';

import {
  deleteTrackingDataActionCreator,
  getUnsavedTrackingDefaultValue,
  initTrackingActionCreator,
  postFavouriteMealItemActionActionCreator,
  postFavouriteMealItemFailedActionCreator,
  postFavouriteMealItemSuccessActionCreator,
  postTrackingDataActionCreator,
  postTrackingDataSuccessActionCreator,
  saveTrackingDataActionCreator,
  saveTrackingDataFailedActionCreator,
  saveTrackingDataSuccessActionCreator,
  sendWaitingEntries,
  sendWaitingPhotos,
  updateTrackingDataFoodActionCreator,
  updateTrackingDataFreeTextActionCreator,
  updateTrackingDataMedicationsActionCreator,
  updateTrackingDataSliderActionCreator,
  updateTrackingTimestampActionCreator,
  updateWeightTrackingActionCreator,
} from '.';
import { authenticateSuccess } from '../Effects';
import { autosaveEdit } from './model/saveEdit';
import { controlTimers, emptyDatabase, entry, startJournal } from './testing/journal';
import { trackingBelongings } from './trackingBelongings';

// Runs postponed tasks immediately and synchronously, so that no test has to wait for interactions
// to end.
jest.mock('@kelvo/platform/interactions', () => ({ runAfterInteractions: (task: () => void) => task() }));

controlTimers();
beforeEach(emptyDatabase);
// Some tests replace methods of `files` and `localDatabase`. If one fails before it restores them
// itself, this keeps the replacements out of the next test.
afterEach(() => jest.restoreAllMocks());

/**
 * Resolves after the promise callbacks that are already waiting. It needs a real `setImmediate`:
 * with a faked one, `until` would hang.
 */
const nextTask = () => new Promise((resolve) => setImmediate(resolve));
/**
 * Has no limit of its own: a condition that never becomes true shows up as a timeout of the test.
 */
async function until(condition: () => boolean | Promise<boolean>) {
  while (!(await condition())) {
    await nextTask();
  }
}
/**
 * Matches `CHUNK_PAUSE_MS`, the delay behind each chunk. One call therefore gets past one chunk,
 * which is at most 50 entries; a longer list needs one call per chunk.
 */
const chunkSent = () => jest.advanceTimersByTimeAsync(1000);

type Posted = { realmIdString: string; text?: string; timestampLastModified: string };

/** Receives entries serialised as JSON, like the real server. */
function fakeServer() {
  // The same array is used by the closure below and by `server.posted`. Tests must empty it in
  // place, because after an assignment new entries would still go to the old array.
  const posted: Posted[] = [];
  // The methods refer to this object, so a test can switch `isUp` between two requests. Only
  // `postTrackingData` looks at it: meals and photos succeed even when it is false, unless a test
  // replaces their implementation.
  const server = {
    isUp: true,
    posted,
    getAccessToken: () => 'token',
    postTrackingData: jest.fn(async (body: object) => {
      if (!server.isUp) {
        throw new Error('Network Error');
      }
      // The round trip through JSON takes a snapshot: later edits of the same record can't change
      // what was recorded as posted. It also turns dates into strings and drops undefined fields.
      const data = JSON.parse(JSON.stringify(body)) as Posted;
      posted.push(data);
      return { status: 200, data };
    }),
    postMealItem: jest.fn(async (body: object) => ({ status: 200, data: body })),
    postMealItemImage: jest.fn(async ({ realmIdString }: { realmIdString: string; imagePath: string }) => ({
      statusCode: 200,
      jsonData: { realmIdString },
    })),
  };
  return server;
}

/**
 * Resolves with the success or the failure action, whichever comes. A failed save therefore
 * doesn't reject here; tests that expect one look at `saveProblem` in the state.
 */
const save = (journal: ReturnType<typeof startJournal>) =>
  journal.ask(saveTrackingDataActionCreator(), saveTrackingDataSuccessActionCreator, saveTrackingDataFailedActionCreator);
/**
 * The upload starts by itself once the success action is out, so passing the pause of the first
 * chunk is enough. It covers up to 50 saved entries.
 */
async function saveAndPost(journal: ReturnType<typeof startJournal>) {
  await save(journal);
  await chunkSent();
}

test('uploads 120 entries in chunks of 50, 50 and 20 with a pause between them, and continues when one is refused', async () => {
  // The rejection applies to the first call, all others answer 201. The refused entry must not
  // make the `Promise.all` of its chunk reject, because that would end the stream before the
  // second chunk.
  const postTrackingData = jest.fn().mockResolvedValue({ status: 201 }).mockRejectedValueOnce(new Error('500'));
  const { dispatch, seen } = startJournal({ postTrackingData });
  dispatch(postTrackingDataActionCreator(Array.from({ length: 120 }, () => entry('mood'))));
  const sentAfter = async (milliseconds: number) => {
    await jest.advanceTimersByTimeAsync(milliseconds);
    return postTrackingData.mock.calls.length;
  };
  // The first chunk leaves at 0 ms, the second at 1000 ms and the third at 2000 ms. The checks at
  // 999, 1000, 1999 and 2000 ms thus see 50, 100, 100 and 120 calls.
  expect(await sentAfter(999)).toBe(50);
  expect(await sentAfter(1)).toBe(100);
  expect(await sentAfter(999)).toBe(100);
  expect(await sentAfter(1)).toBe(120);
  // The pause also follows the last chunk, so the success action comes at 3000 ms, not together
  // with the last entry at 2000 ms.
  expect(seen).not.toContainEqual(postTrackingDataSuccessActionCreator());
  await sentAfter(1000);
  expect(seen).toContainEqual(postTrackingDataSuccessActionCreator());
});

test('after the next sign-in, uploads exactly the new, changed and deleted entries that could not be sent before', async () => {
  const server = fakeServer();
  const journal = startJournal(server);
  const edit = (...records: TrackingData[]) => journal.dispatch(initTrackingActionCreator(records, true, 'mentalCategory'));

  const [sent, changed, deleted] = [entry('mood', { value: 25 }), entry('stress', { value: 0 }), entry('sleep', { value: 50 })];
  edit(sent, changed, deleted);
  await saveAndPost(journal);
  // Makes sure that nothing is waiting before the server goes down. Otherwise the entry that was
  // already sent could turn up in the final list, too.
  expect(localDatabase.objects('TrackingData').filtered('needsSync == true').length).toBe(0);

  server.isUp = false;
  edit(changed);
  // Level 5 of 5 is stored as 100, and level 1 of 5, used for the new mood entry below, as 0. A
  // value of 0 is a real answer and has to be uploaded like the others.
  journal.dispatch(updateTrackingDataSliderActionCreator('stress', 5, 5));
  await saveAndPost(journal);
  edit(deleted);
  journal.dispatch(deleteTrackingDataActionCreator('sleep'));
  await saveAndPost(journal);
  journal.dispatch(initTrackingActionCreator(getUnsavedTrackingDefaultValue(), false, 'foodCategory'));
  journal.dispatch(updateTrackingDataSliderActionCreator('mood', 1, 5));
  await saveAndPost(journal);

  server.isUp = true;
  // Forgets the three uploads from the beginning, so that the comparison below sees only what the
  // sign-in sends.
  server.posted.length = 0;
  journal.dispatch(authenticateSuccess());
  await chunkSent();
  // The comparison covers the whole array, so a fourth upload would fail it. The mood entry is the
  // new one with 0; the one with 25 had reached the server and must not be sent again.
  expect(server.posted).toEqual([
    expect.objectContaining({ trackingType: 'stress', value: 100, deleted: false }),
    expect.objectContaining({ trackingType: 'sleep', value: 50, deleted: true }),
    expect.objectContaining({ trackingType: 'mood', value: 0, deleted: false }),
  ]);
  expect(localDatabase.objects('TrackingData').filtered('needsSync == true').length).toBe(0);
});

/**
 * The response is the fifth argument of `AxiosError`. Only its status matters here, the other
 * arguments stay empty.
 */
const failure = (status: number) => new AxiosError('', undefined, undefined, undefined, { status } as AxiosResponse);

test.each([
  ['incomplete when the server has a fault', () => Promise.reject(failure(503)), false],
  ['incomplete when the server does not answer in time', () => new Promise<never>(() => undefined), false],
  ['complete when the server refuses an entry', () => Promise.reject(failure(400)), true],
])('before a report, the upload of waiting entries is %s', async (_when, answer, isComplete) => {
  const server = fakeServer();
  // Affects only the first of the two entries; the second gets the normal answer. One entry
  // without a final answer is enough to make the upload incomplete.
  server.postTrackingData.mockImplementationOnce(answer);
  // Writes directly to the database, without a save action, so no epic uploads the entries before
  // `sendWaitingEntries` does.
  await saveTrackingDataArrayToRealm([entry('mood'), entry('stress')]);
  // Must not be awaited yet: in the case without an answer, it can only finish once the clock is
  // advanced below.
  const sending = sendWaitingEntries(server as never);
  await jest.advanceTimersByTimeAsync(10_000);
  // A 400 is a final answer, so waiting longer would not help and the upload counts as complete.
  // After a 503 or no answer, the entry may still arrive with a later attempt.
  expect(await sending).toEqual({ isComplete, hasNews: false });
});

test('saves only once when two save actions are dispatched together', async () => {
  const server = fakeServer();
  const journal = startJournal(server);
  journal.dispatch(initTrackingActionCreator([entry('mood', { value: 25 })], true, 'mentalCategory'));
  // The second save action, from `saveAndPost`, arrives while this save is still running and is
  // dropped by `exhaustMap`. The success action of the first save answers both, hence one upload
  // instead of two.
  journal.dispatch(saveTrackingDataActionCreator());
  await saveAndPost(journal);
  expect(server.posted).toHaveLength(1);
});

test.each<[string, (journal: ReturnType<typeof startJournal>) => unknown]>([
  ['in the background', (journal) => autosaveEdit(journal.state())],
  ['before a sign-out', (journal) => journal.ask(saveTrackingDataActionCreator(false), saveTrackingDataSuccessActionCreator)],
])('automatic saving %s skips invalid numbers and keeps the stored ones', async (_, store) => {
  const journal = startJournal(fakeServer());
  // Valid values are stored first, so that there is something which the invalid ones could
  // overwrite.
  const [weight, tea] = [entry('weight', { value: 72 }), entry('medications2', { text: 'Tee', value: 2000 })];
  journal.dispatch(initTrackingActionCreator([weight, tea], true, 'weightCategory'));
  await saveAndPost(journal);

  const drops = entry('medications2', { text: 'Tropfen', value: null });
  // Covers three ways to an invalid number: the weight is cleared by an action, the tea is opened
  // with null, and the drops are new and never had a number.
  journal.dispatch(initTrackingActionCreator([weight, Object.assign(tea, { value: null }), drops], true, 'weightCategory'));
  journal.dispatch(updateWeightTrackingActionCreator(null));
  await store(journal);
  const stored = localDatabase.objects('TrackingData').filtered('deleted == false');
  // Medications share one tracking type, so their text serves as the key; the weight has no text
  // and falls back to its type. 72 and 2000 survive, while the drops are stored with null because
  // there is no earlier value to keep.
  expect(Object.fromEntries(stored.map(({ trackingType, text, value }) => [text ?? trackingType, value]))).toEqual({
    weight: 72,
    Tee: 2000,
    Tropfen: null,
  });
});

test('a save without removals keeps stored entries that were emptied or deleted in the editor, and stores the others', async () => {
  const journal = startJournal(fakeServer());
  const [note, sleep, mood] = [entry('notes', { text: 'Bauchweh' }), entry('sleep', { value: 50 }), entry('mood', { value: 25 })];
  journal.dispatch(initTrackingActionCreator([note, sleep, mood], true, 'notesCategory'));
  await saveAndPost(journal);

  journal.dispatch(initTrackingActionCreator([note, sleep, mood], true, 'notesCategory'));
  journal.dispatch(updateTrackingDataFreeTextActionCreator('notes', ''));
  journal.dispatch(deleteTrackingDataActionCreator('sleep'));
  journal.dispatch(updateTrackingDataSliderActionCreator('mood', 5, 5));
  // With `false`, emptied and deleted entries are left as they are in the database, whereas real
  // changes are still written: mood goes from 25 to 100. Compare the test of deletions below,
  // where the default removes them.
  await journal.ask(saveTrackingDataActionCreator(false), saveTrackingDataSuccessActionCreator);
  expect(
    localDatabase.objects('TrackingData').map(({ trackingType, text, value, deleted }) => [trackingType, text ?? value, deleted]),
  ).toEqual(
    expect.arrayContaining([
      ['notes', 'Bauchweh', false],
      ['sleep', 50, false],
      ['mood', 100, false],
    ]),
  );
});

/**
 * Each call writes to the same path and overwrites the previous photo. Save the entry that uses a
 * photo before picking the next one.
 */
async function pickedPhoto(photo = 'a photo') {
  const path = `${temporary}/picked.jpg`;
  await files.write(path, photo);
  return path;
}
/**
 * Queries again on each call, so polling sees the current state. It relies on the database being
 * emptied before each test, and is undefined as long as no meal is stored.
 */
const storedMeal = () => localDatabase.objects('MealItem')[0];
const areNoPlainPhotosLeft = async () => (await files.list(temporary)).length === 0;

test.each([
  ['with the other entries', 1],
  ['with the meals', 2],
])('when the write %s fails, reports a failed save; the next save stores everything, photo included', async (_where, failingWrite) => {
  const journal = startJournal(fakeServer());
  journal.dispatch(initTrackingActionCreator(getUnsavedTrackingDefaultValue(), false, 'foodCategory'));
  journal.dispatch(updateTrackingDataFoodActionCreator([], 'Suppe', await pickedPhoto()));
  journal.dispatch(updateTrackingDataFreeTextActionCreator('notes', 'müde'));

  const write = localDatabase.write;
  let writes = 0;
  const failing = jest.spyOn(localDatabase, 'write').mockImplementation((change) => {
    writes += 1;
    // Exactly one write fails, and the others reach the real database. In the second case the note
    // is already stored when the meals fail, so the next save must not store it twice.
    if (writes === failingWrite) {
      throw new Error('The device is full');
    }
    return write(change);
  });
  await save(journal);
  expect(journal.state()).toMatchObject({ isSavingTrackingData: false, saveProblem: 'notSaved' });

  failing.mockRestore();
  await save(journal);
  expect(journal.state()).toMatchObject({ isSavingTrackingData: false, saveProblem: null });
  // Two entries, not three: the repeated save has added no duplicate. Meals are listed by their
  // name and other entries by their text.
  expect(localDatabase.objects('TrackingData').map(({ text, mealItems }) => mealItems[0]?.name ?? text)).toEqual(['müde', 'Suppe']);
  const photo = await readEncryptedFile(getMealItemImageFullPath(storedMeal()?.imagePath ?? ''));
  expect(Buffer.from(photo).toString()).toBe('a photo');
  await until(areNoPlainPhotosLeft);
  await until(() => storedMeal()?.needsImageSync === false); // clearing `needsImageSync` is a write, too: the next case counts writes
});

test('loses nothing when the device is full: once there is space, the next save includes the photo', async () => {
  const journal = startJournal(fakeServer());
  journal.dispatch(initTrackingActionCreator(getUnsavedTrackingDefaultValue(), false, 'foodCategory'));
  journal.dispatch(updateTrackingDataFoodActionCreator([], 'Suppe', await pickedPhoto()));
  // Must come after `pickedPhoto`, which itself uses `files.write` and would otherwise use up the
  // rejection.
  const full = [jest.spyOn(files, 'write'), jest.spyOn(localDatabase, 'flush')].map((call) =>
    call.mockRejectedValueOnce(new Error('The device is full')),
  );
  await save(journal);
  expect(journal.state().saveProblem).toBe('notSaved');
  // A save that stops at the first failure may leave the other rejection unused. Restoring both
  // makes sure that the next save meets neither.
  full.forEach((call) => call.mockRestore());
  await save(journal);
  expect(journal.state().saveProblem).toBeNull();
  expect(storedMeal()?.imagePath).toBeTruthy();
  await until(areNoPlainPhotosLeft);
});

test.each([
  ['saves the meal without it', 'Suppe', ['Suppe']],
  ['saves no meal that consists only of the photo', undefined, []],
])('reports a photo that can not be stored, and %s', async (_what, name, meals) => {
  const journal = startJournal(fakeServer());
  journal.dispatch(initTrackingActionCreator(getUnsavedTrackingDefaultValue(), false, 'foodCategory'));
  // No file was ever written to this path, so the photo can't be read. Without a name and foods,
  // nothing of the meal remains to be saved.
  journal.dispatch(updateTrackingDataFoodActionCreator([], name, `${temporary}/gone.jpg`));
  journal.dispatch(updateTrackingDataFreeTextActionCreator('notes', 'müde'));
  await save(journal);
  expect(journal.state().saveProblem).toBe('photoMissing');
  expect(localDatabase.objects('MealItem').map((meal) => meal.name)).toEqual(meals);
  // The missing photo must not cost the user the other entries of the same save.
  expect(localDatabase.objects('TrackingData').filtered('text == $0', 'müde').length).toBe(1);
});

test('deletes stored entries that the user empties or removes while editing, but none when only their time changes', async () => {
  const journal = startJournal(fakeServer());
  const medication = (text: string) => entry('medications2', { text, value: 1000 });
  const [note, mood, tea, drops] = [
    entry('notes', { text: 'müde' }),
    entry('mood', { value: 50 }),
    medication('Tee'),
    medication('Tropfen'),
  ];
  // Neither this entry nor the next has a text or a value. They still count as filled, so the save
  // must not take them for emptied ones.
  const onlyTags = entry('bloating', { tagsArray: ['gassy'] });
  const onlyPhoto = entry('food', { mealItems: [Object.assign(new MealItem(), { imagePath: 'photo' })] });
  const opened = [note, mood, tea, drops, onlyTags, onlyPhoto];
  journal.dispatch(initTrackingActionCreator(opened, true, 'notesCategory'));
  await save(journal);

  journal.dispatch(initTrackingActionCreator([...opened, entry('stress', { didTrack: false })], true, 'notesCategory'));
  journal.dispatch(updateTrackingDataFreeTextActionCreator('notes', '')); // an empty text, because the field still has the focus
  // Level 0 takes the answer back, unlike level 1, which is stored as 0. The entry is therefore
  // deleted.
  journal.dispatch(updateTrackingDataSliderActionCreator('mood', 0, 5));
  // The list replaces the previous one. The tea is missing from it and is deleted for that reason.
  journal.dispatch(updateTrackingDataMedicationsActionCreator([drops]));
  // Months count from zero: this is 3 March 2026, 08:15 local time.
  const timestamptracking = new Date(2026, 2, 3, 8, 15);
  journal.dispatch(updateTrackingTimestampActionCreator(timestamptracking));
  journal.dispatch(deleteTrackingDataActionCreator('stress')); // was never stored
  await save(journal);

  const all = localDatabase.objects('TrackingData');
  // Still six records: deleting only marks them, so that the deletion can be uploaded, and the
  // stress entry that was never stored leaves no record behind.
  expect(all.length).toBe(opened.length);
  expect(all.filtered('deleted == true').map(({ text, value }) => text ?? value)).toEqual(['müde', 50, 'Tee']);
  expect(all.filtered('deleted == false AND timestamptracking == $0', timestamptracking).map(({ trackingType }) => trackingType)).toEqual([
    'medications2',
    'bloating',
    'food',
  ]);
});

test('does not upload the older version of an entry that was saved again while a long list is being sent', async () => {
  const server = fakeServer();
  const journal = startJournal(server);
  const note = entry('notes', { text: 'alt' });
  journal.dispatch(initTrackingActionCreator([note], true, 'notesCategory'));
  await saveAndPost(journal);
  // Copies the fields, including the id, before the text changes. The copy stands for a version
  // that was waiting in a long list while the user saved a newer one.
  const older = Object.assign(entry('notes'), note);
  journal.dispatch(updateTrackingDataFreeTextActionCreator('notes', 'neu'));
  await saveAndPost(journal);
  // Skips the save and hands the outdated copy straight to the upload epic. The copy has to be
  // recognised as outdated there, since the text `alt` may appear only once in the list below.
  journal.dispatch(postTrackingDataActionCreator([older]));
  await chunkSent();
  expect(server.posted.map(({ text }) => text)).toEqual(['alt', 'neu']);
});

test.each(['alone', 'together with its entry'])(
  'retries a failed photo upload (%s) once after the next sign-in, and leaves no unencrypted copy',
  async (how) => {
    const server = fakeServer();
    const journal = startJournal(server);
    const sent: string[] = [];
    // Unlike the default, this one fails while the server is down. It reads the file during the
    // request, because the unencrypted copy made for the upload is removed afterwards.
    server.postMealItemImage.mockImplementation(async ({ realmIdString, imagePath }) => {
      if (!server.isUp) {
        throw new Error('Network Error');
      }
      sent.push(await files.read(imagePath, 'utf8'));
      return { statusCode: 200, jsonData: { realmIdString } };
    });
    journal.dispatch(initTrackingActionCreator(getUnsavedTrackingDefaultValue(), false, 'foodCategory'));
    journal.dispatch(updateTrackingDataFoodActionCreator([], undefined, await pickedPhoto()));
    // In the first case the entry gets through during the save and the server goes down before the
    // photo is sent. In the second case it is down from the start, so both fail.
    server.isUp = how === 'alone';
    await save(journal);
    server.isUp = false;
    await chunkSent();
    await until(areNoPlainPhotosLeft);
    expect(storedMeal()?.needsImageSync).toBe(true);

    server.isUp = true;
    // Starts two retries, one for waiting entries and one for waiting photos. When both concern
    // the same meal, the photo must still be sent only once, which the list with a single element
    // checks.
    journal.dispatch(authenticateSuccess());
    await chunkSent();
    await until(() => storedMeal()?.needsImageSync === false);
    await until(areNoPlainPhotosLeft);
    expect(sent).toEqual(['a photo']);
  },
);

test('before a data export, waits for running uploads of photos and repeats failed ones; only a refused photo is skipped', async () => {
  const server = fakeServer();
  const journal = startJournal(server);
  const sendPhotos = () => sendWaitingPhotos(server as never);
  // Holds the function that breaks the running upload, so the test decides when it fails.
  const breaks: ((error: Error) => void)[] = [];
  server.postMealItemImage.mockImplementationOnce(() => new Promise((_resolve, reject) => breaks.push(reject)));
  journal.dispatch(initTrackingActionCreator(getUnsavedTrackingDefaultValue(), false, 'foodCategory'));
  journal.dispatch(updateTrackingDataFoodActionCreator([], undefined, await pickedPhoto()));
  await save(journal);
  // Without this, `sendPhotos` could run before the upload from the save has started, and there
  // would be nothing to wait for.
  await until(() => breaks.length > 0);
  const running = sendPhotos();
  breaks.pop()?.(new Error('Network Error'));
  await expect(running).rejects.toThrow('did not reach the server');
  // One call only: `sendPhotos` joined the upload that was already running instead of starting a
  // second one, and passed its failure on.
  expect(server.postMealItemImage).toHaveBeenCalledTimes(1);

  // A refusal is an answer, so `sendPhotos` resolves and the export can go on. The photo keeps
  // `needsImageSync`, and the next call sends it again with success.
  server.postMealItemImage.mockResolvedValueOnce({ statusCode: 413 } as never);
  await sendPhotos();
  expect(storedMeal()?.needsImageSync).toBe(true);
  await sendPhotos();
  expect(storedMeal()?.needsImageSync).toBe(false);
});

test('uploads no photo of a deleted entry or favourite meal, until another device restores the entry', async () => {
  const server = fakeServer();
  const journal = startJournal(server);
  const food = entry('food', { mealItems: [Object.assign(new MealItem(), { imagePathTemp: await pickedPhoto() })] });
  await saveTrackingDataArrayToRealm([food]);
  await saveTrackingDataArrayToRealm([Object.assign(food, { deleted: true })]);
  const favourite = await storeFavouriteMealItem([], 'Suppe', await pickedPhoto());
  const removed = deleteFavouriteMealItem(favourite.realmIdString) ?? favourite;
  // The first version still looks like a favourite with a photo, although the stored meal is
  // already deleted. Whether to send the photo must be decided by the database, not by the version
  // in the action.
  for (const version of [favourite, removed]) {
    await journal.ask(postFavouriteMealItemActionActionCreator(version), postFavouriteMealItemSuccessActionCreator);
  }
  journal.dispatch(authenticateSuccess());
  await chunkSent();
  // Changes to another user and back. The deleted entry with its waiting photo has to survive
  // this, otherwise the photo could not be sent after the restore below.
  ['ada', 'ben', 'ada'].forEach((user) => takeOverJournal(user, trackingBelongings.records ?? {}));
  await sendWaitingPhotos(server as never);
  expect(server.postMealItemImage).not.toHaveBeenCalled();

  // With `all`, Realm updates the record that has this id and changes only the given fields, so
  // the meal and its photo stay attached.
  localDatabase.write(() => localDatabase.create('TrackingData', { realmIdString: food.realmIdString, deleted: false }, 'all'));
  await sendWaitingPhotos(server as never);
  expect(server.postMealItemImage.mock.calls.map(([{ realmIdString }]) => realmIdString)).toEqual([food.mealItems[0]?.realmIdString]);
});

test('uploads a newer photo of a meal only after the previous one, because the server keeps the one that arrives last', async () => {
  const server = fakeServer();
  const journal = startJournal(server);
  const arrived: string[] = [];
  const answers: (() => void)[] = [];
  server.postMealItemImage.mockImplementation(async ({ realmIdString, imagePath }) => {
    // Reads the photo before waiting for the answer, so that `arrived` records what was sent, in
    // the order in which the answers come.
    const photo = await files.read(imagePath, 'utf8');
    await new Promise<void>((resolve) => answers.push(resolve));
    arrived.push(photo);
    return { statusCode: 200, jsonData: { realmIdString } };
  });
  journal.dispatch(initTrackingActionCreator(getUnsavedTrackingDefaultValue(), false, 'foodCategory'));
  for (const photo of ['the first', 'the second']) {
    journal.dispatch(updateTrackingDataFoodActionCreator([], undefined, await pickedPhoto(photo)));
    await save(journal);
    await chunkSent();
    // Waits only in the first round. In the second, the unanswered first upload already fulfils
    // the condition, which is why the loop below gives a second upload time to start.
    await until(() => answers.length > 0);
  }
  for (let turn = 0; turn < 100; turn++) {
    await nextTask(); // enough time for the second upload to start, if it did not wait
  }
  // Takes the newest answer. If both uploads were running, the second photo would arrive first and
  // the order below would be wrong.
  answers.pop()?.();
  await until(() => arrived.length > 0 && answers.length > 0);
  answers.pop()?.();
  await until(() => storedMeal()?.needsImageSync === false);
  expect(arrived).toEqual(['the first', 'the second']);
});

// `operation` only tells a new favourite from a changed one. A meal that is no longer a favourite
// is reported as deleted, whatever the operation says.
test.each([
  { meal: { isFavourite: true }, operation: undefined, reported: 'create' },
  { meal: { isFavourite: true }, operation: 'update', reported: 'update' },
  { meal: { isFavourite: false }, operation: 'update', reported: 'delete' },
] as const)('clears `needsSync` of a favourite meal once its upload has succeeded ($reported)', async ({ meal, operation, reported }) => {
  const server = fakeServer();
  const journal = startJournal(server);
  const favourite = Object.assign(new MealItem(), { name: 'Suppe', needsSync: true, ...meal });
  saveMealItem(favourite);
  const post = () =>
    journal.ask(
      postFavouriteMealItemActionActionCreator(favourite, operation),
      postFavouriteMealItemSuccessActionCreator,
      postFavouriteMealItemFailedActionCreator,
    );
  server.postMealItem.mockRejectedValueOnce(new Error('500'));
  expect(await post()).toEqual(postFavouriteMealItemFailedActionCreator());
  // The failed upload must leave the mark in place, because the retry after a sign-in finds
  // waiting meals by it.
  expect(storedMeal()?.needsSync).toBe(true);
  expect(await post()).toEqual(postFavouriteMealItemSuccessActionCreator(reported));
  expect(storedMeal()?.needsSync).toBe(false);
});
