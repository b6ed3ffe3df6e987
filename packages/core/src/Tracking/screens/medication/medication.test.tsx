/*
 * Checks how typed amounts are read, and then runs the medication editor against the local
 * database and the store. `openMedications` prepares past entries and returns functions that read
 * the unsaved entries, the offered medications and the cells afresh at each call. The search tests
 * build on it through `openSearch`, which adds stored medications and selects two entries first.
 * Labels and number formats are expected in German.
 */
import { localDatabase, type Medication, MedicationCustom } from '@kelvo/database';
import { plainStore } from '@kelvo/platform/keyValueStore';
import { saveUnfinishedWork } from '@kelvo/platform/restart';
import { act, cleanup, fireEvent, screen, within } from '@testing-library/react';

import { storeCatalogueMedications } from '../../model/medicationRecords';
import { entry } from '../../testing/journal';
import { showEditor } from '../../testing/showEditor';
import {
  filterMedicationSearchResultsSuccessActionCreator,
  initTrackingActionCreator,
  updateTrackingDataMedicationsActionCreator,
} from '../../trackingActions';
import { getMedicationTrackingData } from '../../trackingSelectors';
import { readAmount } from '../../model/medicationAmounts';
import { TrackingMedicationView } from './TrackingMedicationView';

// Amounts are stored in thousandths, so "1 1/2" gives 1.5 × 1000 = 1500, and "1/3" is rounded to
// 333. These texts mean the same in both languages: in "1.234,5" the last separator must be the
// decimal one, and the leading zero of "0,125" rules out a thousands separator. Empty text gives
// null without a problem, which differs from a typed 0.
test.each([
  ['1.5', 1500],
  ['1,5', 1500],
  [' 2 Stück', 2000],
  ['0,125', 125],
  ['0.125', 125],
  [',5', 500],
  ['1.234,5', 1_234_500],
  ['1,234.5 ml', 1_234_500],
  ['1/2', 500],
  ['1 1/2 Tabletten', 1500],
  ['½', 500],
  ['1½', 1500],
  ['1/3', 333],
  ['20 000', 20_000_000],
  ['20\u202f000 IE', 20_000_000],
  ['0', 0],
  ['', null],
])('the amount "%s" is stored as %s', (text, value) => {
  expect(['de', 'en'].map((locale) => readAmount(text, locale))).toEqual([{ value }, { value }]);
});

// Spaces group digits in threes, so "20 000" is accepted above while "20 00" and "1 2" are
// refused. "1O" ends in a letter. The second group consists of readable numbers that are too large
// or, like "0,0625" with its 62.5 thousandths, too fine.
test.each([
  [
    'noNumber',
    ['1-2', '2x500', '-3', '1 2', '20 00', '1,2,3', '1/', '1/0', '11/2', '5/10', '875/125', '2 Mio. I.E.', '1 halbe', '1O', 'mg'],
  ],
  ['outOfRange', ['1.250.000', '1000000', '0,0625']],
])('rejects invalid amounts (%s) instead of storing another number', (problem, texts) => {
  const refused = { value: null, problem: `addtracking.medications.amount.${problem}` };
  for (const text of texts) {
    // The text is part of the compared value, so that a failure shows which one was read
    // differently.
    expect([text, readAmount(text, 'de'), readAmount(text, 'en')]).toEqual([text, refused, refused]);
  }
});

// A single separator followed by three digits is ambiguous, so the language decides. "20.000" is
// twenty thousand in German, stored as 20,000,000, but twenty in English, stored as 20,000.
test.each([
  ['20.000 I.E.', 20_000_000, 20_000],
  ['1,125', 1125, 1_125_000],
])('reads "%s" as different amounts in German and in English', (text, german, english) => {
  expect([readAmount(text, 'de').value, readAmount(text, 'en').value]).toEqual([german, english]);
});

/**
 * Creates a past entry. The times count back from a fixed moment, so their order does not depend
 * on when the test runs. It must be called inside a write.
 */
const taken = (text: string, value: number, minutesAgo: number) =>
  localDatabase.create('TrackingData', {
    ...entry('medications2', { text, value, timestampentry: new Date(1e12 - minutesAgo * 60_000) }),
    medicationUnit: localDatabase.objects('MedicationUnit')[0],
  });

/**
 * Tee is taken twice with different amounts, to show that it is offered once, with the later
 * amount. `prepare` runs after the write has ended, so it can open a write of its own.
 */
async function openMedications(prepare = () => undefined as void) {
  const editor = await showEditor(<TrackingMedicationView />, () => {
    localDatabase.write(() => {
      taken('Tee', 1500, 2);
      taken('Tropfen', 20_000, 1);
      taken('Tee', 9000, 9);
    });
    prepare();
  });
  return {
    ...editor,
    // Reads the store and not the screen, so tests can compare what would be saved with what is
    // shown.
    entries: () => getMedicationTrackingData(editor.edit().unsavedTracking).map((taken) => [taken.getMedicationName(), taken.value]),
    recent: () => screen.queryAllByTestId('recent_medication').map(({ textContent }) => textContent),
    // Throws when there is no cell. A test that expects none has to use `queryAllByTestId`
    // instead.
    cells: () => screen.getAllByTestId('medication_cell').map(({ textContent }) => textContent),
  };
}
/**
 * Works only while the text occurs exactly once on the screen. In the search a name can be in both
 * lists, so those tests look inside one list.
 */
const press = (text: string) => fireEvent.click(screen.getByText(text));

test('adds a recently taken medication with one tap, and then no longer offers it', async () => {
  const { entries, recent, cells } = await openMedications();
  // The latest comes first: Tropfen was taken one minute ago and Tee two. The 9000 from nine
  // minutes ago does not appear.
  expect(recent()).toEqual(['Tropfen20 Tablette(n)', 'Tee1,5 Tablette(n)']);
  press('Tee');
  expect(entries()).toEqual([['Tee', 1500]]);
  expect(recent()).toEqual(['Tropfen20 Tablette(n)']);
  expect(cells()).toEqual(['Tee1,5 Tablette(n)']);
  fireEvent.click(screen.getByLabelText('Löschen: Tee'));
  expect(entries()).toEqual([]);
  expect(recent()).toHaveLength(2);
});

test('the amount field keeps the text that was typed, and the medication keeps its place in the list', async () => {
  const { entries, cells } = await openMedications();
  press('Tropfen');
  press('Tee');
  fireEvent.click(screen.getAllByTestId('medication_cell')[0] as HTMLElement);
  const field = screen.getByLabelText<HTMLInputElement>('Menge/Anzahl');
  expect(field.value).toBe('20');
  // "1.50" is stored as 1500, which would be formatted as "1,5". The field must not replace the
  // text while the user is typing, although the cell above shows the formatted amount.
  fireEvent.change(field, { target: { value: '1.50' } });
  expect(field.value).toBe('1.50');
  expect(entries()).toEqual([
    ['Tropfen', 1500],
    ['Tee', 1500],
  ]);
  expect(cells()[0]).toBe('Tropfen1,5 Tablette(n)');

  // A refused text clears the stored amount instead of leaving the former 1500, and the cell shows
  // the text as typed.
  fireEvent.change(field, { target: { value: '1-2' } });
  expect([field.value, cells()[0], entries()[0]]).toEqual(['1-2', 'Tropfen1-2', ['Tropfen', null]]);
  // The explanation may appear with a delay, so this waits up to three seconds.
  await screen.findByText(/eine einzige Zahl/, {}, { timeout: 3000 });
});

test('shows an old entry, which consists of a single text, as that text', async () => {
  const { dispatch } = await openMedications();
  await dispatch(initTrackingActionCreator([entry('medications', { text: 'Ibuprofen, abends' })], true, 'medicationsCategory'));
  expect(screen.getByText('Ibuprofen, abends')).toBeTruthy();
  expect(screen.queryAllByTestId('medication_cell')).toEqual([]);
});

describe('the search', () => {
  const list = (name: 'selected' | 'found') => within(screen.getByTestId(`${name}_medications`));
  const namesIn = (name: 'selected' | 'found') =>
    [...screen.getByTestId(`${name}_medications`).querySelectorAll('button')].map(({ textContent }) => textContent);

  // Aktivkohle comes from the catalogue and Tee is a medication the user named. Tropfen is stored
  // as neither and exists only through its entries.
  async function openSearch() {
    const editor = await openMedications(() => {
      storeCatalogueMedications([{ id: 1, name: 'Aktivkohle' }]);
      localDatabase.write(() => localDatabase.create('MedicationCustom', new MedicationCustom('Tee')));
    });
    press('Tee');
    press('Tropfen');
    press('Nach Namen suchen');
    return editor;
  }

  test('starts with the present medications, and "Add" without a change leaves them as they are', async () => {
    const { entries } = await openSearch();
    expect(namesIn('selected')).toEqual(['Tee', 'Tropfen']);
    // Catalogue medications come first and those the user named last. Tropfen is missing because
    // it is not stored as a medication.
    expect(namesIn('found')).toEqual(['Aktivkohle', 'Tee']);
    press('Hinzufügen');
    expect(entries()).toEqual([
      ['Tee', 1500],
      ['Tropfen', 20_000],
    ]);
  });

  test('restores the selection after the app has ended by itself', async () => {
    const { change, entries } = await openSearch();
    fireEvent.click(list('found').getByText('Aktivkohle'));
    fireEvent.click(list('selected').getByText('Tee'));
    // Has to happen before the editor is replaced below, because unmounting discards the selection
    // held in the component.
    await saveUnfinishedWork();
    change(<></>);
    change(<TrackingMedicationView />);
    press('Nach Namen suchen');
    // Tropfen can't be found by id or by name in the database, so it is rebuilt from the name that
    // was saved.
    expect(namesIn('selected')).toEqual(['Tropfen', 'Aktivkohle']);
    press('Hinzufügen');
    expect(entries()).toEqual([
      ['Tropfen', 20_000],
      ['Aktivkohle', 1000],
    ]);
  });

  test('replaces deselected medications with selected ones, and clears the query after a selection', async () => {
    const { entries, dispatch } = await openSearch();
    const field = screen.getByTestId<HTMLInputElement>('medication-search-header');
    fireEvent.change(field, { target: { value: 'mit' } });
    // Puts the result into the store directly. The null says that no further page follows.
    await dispatch(filterMedicationSearchResultsSuccessActionCreator(storeCatalogueMedications([{ id: 5, name: 'Mittel' }]), null));
    expect(namesIn('found')).toEqual(['Mittel']);
    fireEvent.click(list('found').getByText('Mittel'));
    fireEvent.click(list('selected').getByText('Tee'));
    // Selecting Mittel cleared the query; removing Tee afterwards would not have done so.
    expect(field.value).toBe('');
    expect(namesIn('selected')).toEqual(['Tropfen', 'Mittel']);
    press('Hinzufügen');
    expect(entries()).toEqual([
      ['Tropfen', 20_000],
      ['Mittel', 1000],
    ]);
  });
});

test('thanks the user only once for taking the partner’s medication', async () => {
  // Starts from an empty store, so that a thanks remembered earlier can't suppress the first one.
  await plainStore.clear();
  const add = async () => {
    const { dispatch } = await openMedications();
    await dispatch(updateTrackingDataMedicationsActionCreator([entry('medications2', { medication: { id: 50_000 } as Medication })]));
  };
  await add();
  fireEvent.click(await screen.findByText('Weiter'));
  // Unmounts the first editor, so that the second has to learn from the store that the thanks was
  // already shown.
  cleanup();
  await add();
  await act(async () => {
    await plainStore.keys(); // resolves after the editor's own read of the store
  });
  // Without the wait above, this could pass merely because the editor had not finished reading the
  // store.
  expect(screen.queryByText('Weiter')).toBeNull();
});
