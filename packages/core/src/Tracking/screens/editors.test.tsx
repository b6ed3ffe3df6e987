import { getActiveCustomTagsForTrackingType, localDatabase } from '@kelvo/database';
import { act, fireEvent, screen } from '@testing-library/react';

import { showEditor } from '../testing/showEditor';
import { updateTrackingDataTagActionCreator } from '../trackingActions';
import { getTrackingData } from '../trackingSelectors';
import { TrackingEditorSwitch } from './TrackingEditorSwitch';

async function openEditor(category: string, type: string) {
  const editor = await showEditor(<TrackingEditorSwitch selectedCategory={category} />);
  return () => getTrackingData(type, editor.edit().unsavedTracking);
}

const tap = (name: string) => {
  const button = screen.queryAllByText(name).at(-1) ?? screen.getByLabelText(name);
  return act(async () => void fireEvent.click(button));
};
const type = (field: HTMLElement, value: string) => fireEvent.change(field, { target: { value } });

test('only a valid weight reaches the entry', async () => {
  const entry = await openEditor('weightCategory', 'weight');
  const field = screen.getByTestId('tracking-weight-input');
  const isRefused = () => field.getAttribute('aria-invalid') === 'true';
  for (const [text, kilograms] of [
    ['72', 72],
    ['72.5', 72.5],
    ['72,5', 72.5],
    ['075', 75],
    ['30', 30],
    ['300', 300],
  ] as const) {
    type(field, text);
    expect([text, entry()?.value, isRefused()]).toEqual([text, kilograms, false]);
  }
  for (const text of ['305', '7', '29.9', '300.1', '1000', '72.55', '72.', '.5', '7 2', '-72']) {
    type(field, text);
    expect([text, entry()?.value, isRefused()]).toEqual([text, null, true]);
  }
  await screen.findByText(/gültiges Gewicht/, {}, { timeout: 3000 });
  type(field, '');
  expect([entry()?.didTrack, screen.queryByText(/gültiges Gewicht/)]).toEqual([false, null]);
});

test('Enter closes the keyboard of a note, and line breaks in pasted text are kept', async () => {
  const entry = await openEditor('notesCategory', 'notes');
  const field = screen.getByTestId('tracking-free-textfield');
  const enter = () => type(field, `${(field as HTMLTextAreaElement).value}\n`);

  act(() => field.focus());
  enter();
  expect(document.activeElement).not.toBe(field);
  expect([entry()?.text, entry()?.didTrack]).toEqual([undefined, false]);

  act(() => field.focus());
  type(field, 'Müde');
  enter();
  type(field, 'Müde\nseit gestern');
  expect(entry()?.text).toBe('Müde\nseit gestern');

  act(() => field.focus());
  type(field, '');
  act(() => field.blur());
  expect(entry()?.didTrack).toBe(false);
});

test('adds a custom tag once, removes it, and restores the same tag behind the others when it is added again', async () => {
  const entry = await openEditor('skinCategory', 'skin');
  const addTag = (name: string) => {
    const field = screen.getByTestId('tracking.add.tag.input');
    type(field, name);
    fireEvent.blur(field);
  };
  const stored = () => localDatabase.objects('CustomTag').map(({ realmId, name, deleted }) => ({ realmId, name, deleted }));

  await tap('Eigene Tags hinzufügen/bearbeiten');
  ['nach dem Sport', 'heiß|kalt', 'nach dem Sport', '', '  ', 'Wolle'].forEach(addTag);
  expect(stored()).toMatchObject([{ name: 'nach dem Sport' }, { name: 'heiß/kalt' }, { name: 'Wolle' }]);
  const [first] = stored();
  await tap('Editieren');
  await tap('Löschen: nach dem Sport');
  expect(stored()[0]).toEqual({ ...first, deleted: true });
  addTag('nach dem Sport');
  expect(stored()[0]).toEqual(first);
  expect(getActiveCustomTagsForTrackingType('skin').map(({ name }) => name)).toEqual(['heiß/kalt', 'Wolle', 'nach dem Sport']);
  await tap('Schließen');

  await tap('nach dem Sport');
  await tap('trocken');
  expect(entry()).toMatchObject({ didTrack: true, tagsArray: ['nach dem Sport', 'dry'] });
  await tap('nach dem Sport');
  expect(entry()?.tagsArray).toEqual(['dry']);
});

test('a tag of the entry that has been deleted is shown until the user deselects it', async () => {
  const { dispatch, edit } = await showEditor(<TrackingEditorSwitch selectedCategory="skinCategory" />);
  await dispatch(updateTrackingDataTagActionCreator('skin', 'Wolle'));
  await tap('Wolle');
  expect([getTrackingData('skin', edit().unsavedTracking)?.tagsArray, screen.queryByText('Wolle')]).toEqual([[], null]);
});
