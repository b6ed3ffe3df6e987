import { AccountInfo, createFoodItems, localDatabase, MealItem } from '@kelvo/database';
import { getMealItemImageFullPath, saveMealItem } from '@kelvo/database/photos';
import { nowMs, setClock } from '@kelvo/platform/clock';
import { files, temporary } from '@kelvo/platform/files';
import { foodSuggestions } from '@kelvo/platform/foodSuggestions';
import { saveUnfinishedWork } from '@kelvo/platform/restart';
import { act, cleanup, fireEvent, screen, waitFor } from '@testing-library/react';

import { setAccountInfo } from '../../../Account';
import { showEditor } from '../../testing/showEditor';
import { postFavouriteMealItemActionActionCreator } from '../../trackingActions';
import { getFoodItemsFromTrackingData, getMealItem } from '../../trackingSelectors';
import { TrackingFoodView } from './TrackingFoodView';
import { usePickedPhotoCleanup } from './usePickedPhotoCleanup';

async function mockPick() {
  const path = `${temporary}/picked.jpg`;
  await files.write(path, 'a photo');
  return path;
}
jest.mock('@kelvo/platform/imagePicker', () => ({ pickImage: () => mockPick() }));
Object.assign(URL, { createObjectURL: () => 'blob:photo', revokeObjectURL: () => undefined });

function Editor() {
  usePickedPhotoCleanup();
  return <TrackingFoodView />;
}

const foods = ['Apfel', 'Brot', 'Butter', 'Reis'].map((name, id) => ({ id, name, synonyms: name === 'Apfel' ? 'Boskoop' : '' }));

async function openMeal(prepare = () => undefined as void) {
  const editor = await showEditor(<Editor />, () => {
    createFoodItems(foods);
    prepare();
  });
  const meal = () => getMealItem(editor.edit().unsavedTracking);
  return { ...editor, meal, ingredients: () => getFoodItemsFromTrackingData(editor.edit().unsavedTracking).map(({ name }) => name) };
}

const type = (testId: string, value: string) => fireEvent.change(screen.getByTestId(testId), { target: { value } });
/** Clicks, and waits until photos are processed, which takes several asynchronous steps. */
const click = (element: HTMLElement) =>
  act(async () => {
    fireEvent.click(element);
    for (let step = 0; step < 8; step++) {
      await files.exists(temporary);
    }
  });
const press = (testId: string) => click(screen.getByTestId(testId));
const textsOf = (testId: string) => screen.queryAllByTestId(testId).map(({ textContent }) => textContent);

/** The unencrypted files of photos that were picked but not stored. */
async function plainPhotos(): Promise<string[]> {
  const folders = (await files.list(temporary)).filter(({ isDirectory }) => isDirectory);
  const inside = await Promise.all([temporary, ...folders.map(({ path }) => path)].map(files.list));
  return inside.flat().flatMap(({ path, isDirectory }) => (isDirectory ? [] : path));
}

async function pickPhoto(button: string) {
  await press(button);
  await click(screen.getByText('Bibliothek'));
}

test('offers favourite meals while the meal is empty, and otherwise recently used ingredients', async () => {
  const favourite = Object.assign(new MealItem(), { name: 'Porridge', isFavourite: true });
  const { meal, ingredients, edit, dispatch } = await openMeal(() => saveMealItem(favourite));
  await dispatch(setAccountInfo(Object.assign(new AccountInfo(), { foodItemRecentlyUsedIds: ['3', '1', 'gone'] })));
  expect(textsOf('favourite_meal')).toEqual(['Porridge']);
  fireEvent.keyDown(screen.getByTestId('food_name_text_input'), { key: 'Enter' });
  type('food_name_text_input', 'Abendbrot'); // some text may still arrive after Enter, for example from dictation
  expect(meal()?.name).toBe('Abendbrot');
  expect(textsOf('recent_food')).toEqual(['Brot', 'Reis']);
  fireEvent.click(screen.getByText('Brot'));
  expect(textsOf('recent_food')).toEqual(['Reis']);
  expect(ingredients()).toEqual(['Brot']);
  await press('ingredient_chip');
  type('food_name_text_input', ' ');
  expect(edit().unsavedTracking.filter(({ didTrack }) => didTrack)).toEqual([]); // otherwise the journal would show an empty card
  type('food_name_text_input', '');
  expect(meal()?.name).toBeUndefined();
  expect(textsOf('favourite_meal')).toEqual(['Porridge']);
});

describe('the ingredient search', () => {
  const rows = () => [...screen.getByTestId('ingredient_list').querySelectorAll('button')].map(({ textContent }) => textContent);
  const row = (text: string) => {
    const found = [...screen.getByTestId('ingredient_list').querySelectorAll('button')].findLast(({ textContent }) => textContent === text);
    return found ?? screen.getByText(text);
  };

  test('finds foods by name and synonym, and offers an unknown name as a new food', async () => {
    await openMeal();
    await press('add_ingredients');
    for (const [query, found] of [
      ['B', ['Brot', 'Butter', 'Apfel', 'BB']], // 'BB' is the new food "B" with its letter picture
      ['brot ', ['Brot']],
      ['boskoop', ['Apfel']],
    ] as const) {
      type('tracking-search-header', query);
      await waitFor(() => expect(rows()).toEqual(found));
    }
  });

  test('shows the foods as soon as a new phone has downloaded them', async () => {
    await openMeal(() => localDatabase.write(() => localDatabase.delete(localDatabase.objects('FoodItemSchema'))));
    await press('add_ingredients');
    type('tracking-search-header', 'bro');
    await waitFor(() => expect(rows()).toEqual(['Bbro']));
    expect(screen.getByLabelText('wird geladen ...')).toBeTruthy();
    act(() => createFoodItems(foods));
    await waitFor(() => expect(rows()).toEqual(['Brot', 'Bbro']));
    expect(screen.queryByLabelText('wird geladen ...')).toBeNull();
  });

  test('applies quick taps one after the other, also when the suggestions fail to load', async () => {
    jest.spyOn(foodSuggestions, 'suggestedFoodItemFor').mockRejectedValue(new Error('no suggestions'));
    const { ingredients } = await openMeal();
    await press('add_ingredients');
    act(() => {
      for (const food of ['Reis', 'Apfel', 'Brot', 'Apfel']) {
        fireEvent.click(row(food));
      }
    });
    type('tracking-search-header', 'br');
    fireEvent.click(screen.getAllByTestId('ingredient_chip')[0] as HTMLElement);
    expect(screen.getByTestId<HTMLInputElement>('tracking-search-header').value).toBe('br');
    fireEvent.click(screen.getByText('Sichern'));
    expect(ingredients()).toEqual(['Brot']);
  });
});

test('no ingredient is suggested that the user is allergic to', async () => {
  jest.spyOn(foodSuggestions, 'suggestedFoodItemFor').mockResolvedValue([1, 2]);
  const { dispatch } = await openMeal(() => {
    localDatabase.write(() => {
      localDatabase.objectForPrimaryKey('FoodItemSchema', 2)?.allergens.push('milk');
    });
  });
  await press('add_ingredients');
  const offered = () => screen.getAllByText(/^(Brot|Butter)$/).map(({ textContent }) => textContent);
  await waitFor(() => expect(offered()).toEqual(['Brot', 'Butter', 'Brot', 'Butter'])); // as suggestions, and among all foods
  await dispatch(setAccountInfo(Object.assign(new AccountInfo(), { allergies: ['milk', 'lactose'] })));
  expect(offered()).toEqual(['Brot', 'Brot', 'Butter']);
});

describe('a picked photo', () => {
  test('is deleted from the device when it is removed from the meal or the editor closes', async () => {
    const { meal } = await openMeal();
    await pickPhoto('tracking.photo.button');
    await waitFor(() => expect(meal()?.imagePathTemp).toBeTruthy());
    expect(await act(plainPhotos)).toEqual([meal()?.imagePathTemp]);
    await press('tracking.photo.button');
    await press('tracking.photo.remove.button');
    expect(meal()?.imagePathTemp).toBeUndefined();
    await waitFor(async () => expect(await plainPhotos()).toEqual([]));

    await pickPhoto('tracking.photo.button');
    await waitFor(async () => expect(await plainPhotos()).toHaveLength(1));
    cleanup();
    await waitFor(async () => expect(await plainPhotos()).toEqual([]));
  });

  test.each([true, false])('stays with the meal, whether or not the new favourite keeps it: %s', async (stays) => {
    const { meal } = await openMeal();
    await pickPhoto('tracking.photo.button');
    await waitFor(() => expect(meal()?.imagePathTemp).toBeTruthy());
    await press('add_to_favourites');
    if (!stays) {
      await press('tracking.photo.remove.button');
    }
    type('favourite_meal_title', 'Suppe');
    await press('store_favourite_meal');
    await waitFor(() => expect(localDatabase.objects('MealItem')).toHaveLength(1));
    const favourite = localDatabase.objects('MealItem')[0];
    expect(favourite).toMatchObject({ name: 'Suppe', isFavourite: true, imagePath: stays ? favourite?.realmIdString : null });
    expect(await act(plainPhotos)).toEqual([meal()?.imagePathTemp]);
  });
});

test('a tap copies a favourite with its photo into the meal at once, before the user can save', async () => {
  const favourite = Object.assign(new MealItem(), { name: 'Suppe', isFavourite: true, imagePath: 'soup' });
  const { meal } = await openMeal(() => saveMealItem(favourite));
  fireEvent.click(screen.getByTestId('favourite_meal'));
  expect(meal()).toMatchObject({ name: 'Suppe', imagePathTemp: `file://${getMealItemImageFullPath('soup')}` });
  expect(screen.queryByTestId('favourite_meal')).toBeNull();
});

test('a favourite that is stored only after its page was closed does not close the next page', async () => {
  const favourite = Object.assign(new MealItem(), { name: 'Suppe', isFavourite: true });
  const { dispatched } = await openMeal(() => saveMealItem(favourite));
  await press('tracking.edit.button');
  fireEvent.click(screen.getByTestId('store_favourite_meal'));
  fireEvent.click(screen.getByTestId('tracking.dismiss.button'));
  await press('tracking.edit.button');
  expect(dispatched.some(postFavouriteMealItemActionActionCreator.match)).toBe(true);
  expect(screen.getByTestId('favourite_meal_title')).toBeTruthy();
});

test('restores unsaved changes to a favourite even a week after the phone has ended the app', async () => {
  const { change } = await openMeal(() => saveMealItem(Object.assign(new MealItem(), { name: 'Suppe', isFavourite: true })));
  await press('tracking.edit.button');
  type('favourite_meal_title', 'Suppe wie bei Oma');
  await saveUnfinishedWork();
  change(<></>);
  const later = nowMs() + 7 * 24 * 3_600_000;
  setClock(() => later);
  change(<Editor />);
  await press('tracking.edit.button');
  expect(screen.getByTestId<HTMLInputElement>('favourite_meal_title').value).toBe('Suppe wie bei Oma');
  setClock(null);
});

test('deletes a favourite after the user has confirmed it, and uploads the deletion', async () => {
  const favourite = Object.assign(new MealItem(), { name: 'Suppe', isFavourite: true });
  const { dispatched } = await openMeal(() => saveMealItem(favourite));
  await press('tracking.edit.button');
  await press('delete_favourite_meal');
  await click(screen.getByText('Ja'));
  expect(textsOf('favourite_meal')).toEqual([]);
  const sent = dispatched.find(postFavouriteMealItemActionActionCreator.match);
  expect(sent?.mealItem).toMatchObject({ name: 'Suppe', isFavourite: false, needsSync: true });
});
