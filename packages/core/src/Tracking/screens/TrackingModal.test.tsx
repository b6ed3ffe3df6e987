import { localDatabase } from '@kelvo/database';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react';

import { navigate, navigationRef } from '../../Routes';
import { ToastProvider } from '../../UI/toasts';
import { entry } from '../testing/journal';
import { showEditor } from '../testing/showEditor';
import {
  initMedicationCellsExpandedStateActionCreator,
  initTrackingActionCreator,
  saveTrackingDataActionCreator,
  saveTrackingDataFailedActionCreator,
  saveTrackingDataSuccessActionCreator,
  selectTrackingCategoryActionCreator,
  updateTrackingDataFreeTextActionCreator,
  updateTrackingDataMedicationsActionCreator,
  updateTrackingDataSliderActionCreator,
  updateTrackingDataTagActionCreator,
  updateTrackingTimestampActionCreator,
} from '../trackingActions';
import { TrackingDeepLinkScreen } from './TrackingDeepLinkScreen';
import { TrackingModal } from './TrackingModal';

const Stack = createStackNavigator();

async function openModal(pages = ['TrackingModal']) {
  const editor = await showEditor(
    <ToastProvider>
      <NavigationContainer ref={navigationRef}>
        <Stack.Navigator screenOptions={{ headerShown: false }}>
          <Stack.Screen name="Home">{() => 'the journal'}</Stack.Screen>
          <Stack.Screen name="TrackingModal" component={TrackingModal} options={{ animation: 'slide_from_bottom' }} />
          <Stack.Screen name="Notice">{() => 'a notice'}</Stack.Screen>
          <Stack.Screen name="TrackingDeepLinkScreen" component={TrackingDeepLinkScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </ToastProvider>,
  );
  await act(async () => {
    pages.forEach((name) => navigate(name));
  });
  return editor;
}

/** Taps a button of the topmost layer, found by its text or test id. */
const tap = (name: string) => {
  const button = screen.queryAllByText(name).at(-1) ?? screen.getByTestId(name);
  return act(async () => void fireEvent.click(button));
};
const route = () => navigationRef.getCurrentRoute()?.name;

test('keeps the editor open with its entries when a save fails, and closes it after the next save', async () => {
  const { dispatch, dispatched, edit } = await openModal();
  await dispatch(updateTrackingDataSliderActionCreator('mood', 2, 5));
  await tap('Alle sichern');
  await dispatch(saveTrackingDataFailedActionCreator());
  expect(screen.getByRole('alertdialog').textContent).toContain('konnten nicht gespeichert werden');
  await tap('OK');
  expect(route()).toBe('TrackingModal');
  expect(edit().unsavedTracking.filter(({ didTrack }) => didTrack)).toMatchObject([{ trackingType: 'mood', value: 25 }]);

  await tap('Alle sichern');
  const saveButton = screen.getByText('Alle sichern');
  await dispatch(saveTrackingDataSuccessActionCreator([]));
  expect(route()).toBe('Home');
  fireEvent.click(saveButton); // while the editor slides away
  expect(dispatched.filter(saveTrackingDataActionCreator.match)).toHaveLength(2);
});

const type = (field: string, value: string) => fireEvent.change(screen.getByTestId(field), { target: { value } });

test('an invalid number blocks saving, and its field is shown again whichever category the user has switched to', async () => {
  const { dispatch, dispatched } = await openModal();
  const heldUpBy = async (field: string) => {
    await tap('Alle sichern');
    const told = screen.getByRole('alertdialog').textContent;
    await tap('OK');
    return [told, screen.getByTestId<HTMLInputElement>(field).value];
  };
  await dispatch(updateTrackingDataMedicationsActionCreator([entry('medications2', { text: 'Tee', value: 1000 })]));
  await dispatch(initMedicationCellsExpandedStateActionCreator(true));
  await tap('medicationsCategory');
  type('medication_amount_input', '2x500');
  await tap('medication_cell');
  await dispatch(selectTrackingCategoryActionCreator('weightCategory'));
  type('tracking-weight-input', '305');
  await tap('mentalCategory');

  expect(await heldUpBy('tracking-weight-input')).toEqual([expect.stringContaining('Gewicht: „305“'), '305']);
  type('tracking-weight-input', '80,5');
  expect(await heldUpBy('medication_amount_input')).toEqual([expect.stringContaining('Tee: „2x500“'), '2x500']);
  expect(dispatched.filter(saveTrackingDataActionCreator.match)).toEqual([]);
  fireEvent.click(screen.getByLabelText('Löschen: Tee'));
  await tap('Alle sichern');
  expect(dispatched.at(-1)).toEqual(saveTrackingDataActionCreator());
});

test('when a save ends while a notice covers the editor, the editor closes after the notice', async () => {
  const { dispatch } = await openModal();
  await tap('Alle sichern');
  await act(async () => navigate('Notice'));
  await dispatch(saveTrackingDataSuccessActionCreator([]));
  expect(route()).toBe('Notice');
  await act(async () => navigationRef.goBack());
  expect(route()).toBe('Home');
});

test('tells the user when a meal was saved without its photo', async () => {
  const { dispatch } = await openModal();
  await tap('Alle sichern');
  await dispatch(saveTrackingDataSuccessActionCreator([], true));
  expect(route()).toBe('Home');
  expect(screen.getByRole('alert').textContent).toContain('Das Foto fehlt');
});

test('the back key asks before it discards entries, "Cancel" does not', async () => {
  const { dispatch } = await openModal();
  const pressBack = () => act(async () => void fireEvent.keyUp(document.body, { key: 'Escape' }));
  await dispatch(updateTrackingTimestampActionCreator(new Date(2026, 2, 3, 8, 15)));
  await dispatch(updateTrackingDataFreeTextActionCreator('notes', '')); // an empty text, because the field has the focus
  await pressBack();
  expect(screen.queryByRole('alertdialog')).toBeNull();

  const changes = [
    updateTrackingDataSliderActionCreator('mood', 2, 5),
    updateTrackingDataFreeTextActionCreator('notes', 'Omas Brühe'),
    updateTrackingDataTagActionCreator('pain', 'cramping'),
  ];
  for (const change of changes) {
    await act(async () => navigate('TrackingModal'));
    await dispatch(change);
    await pressBack();
    expect([change, route()]).toEqual([change, 'TrackingModal']);
    await tap('Weiter eintragen');
    await pressBack();
    await tap('Verwerfen');
    expect(route()).toBe('Home');
  }

  await act(async () => navigate('TrackingModal'));
  await dispatch(updateTrackingDataSliderActionCreator('mood', 3, 5));
  await tap('Abbrechen');
  expect(route()).toBe('Home');
});

test('deletes all entries of the edit after the user has confirmed it', async () => {
  const { dispatch, edit, dispatched } = await openModal();
  await dispatch(initTrackingActionCreator(edit().unsavedTracking, true, 'weightCategory'));
  type('tracking-weight-input', '305'); // an invalid number does not block the deletion
  await tap('delete-tracking-button');
  await tap('Abbrechen');
  expect(edit().unsavedTracking.some(({ deleted }) => deleted)).toBe(false);
  await tap('delete-tracking-button');
  await tap('Löschen');
  expect(edit().unsavedTracking.every(({ deleted, didTrack }) => deleted && didTrack)).toBe(true);
  expect(dispatched.at(-1)).toEqual(saveTrackingDataActionCreator());
});

test('an older entry stays on its day when the user corrects its time', async () => {
  const { dispatch, edit } = await openModal();
  await dispatch(updateTrackingTimestampActionCreator(new Date(2026, 2, 3, 8, 15)));
  await act(async () => navigationRef.goBack());
  await act(async () => navigate('TrackingModal'));
  await tap('Jetzt gerade');
  await tap('OK');
  await tap('OK');
  expect(edit().unsavedTracking[0]?.timestamptracking).toEqual(new Date(2026, 2, 3, 8, 15));
});

test('stores the order of the categories on "Done", and selects the first active one', async () => {
  const { edit } = await openModal();
  const categories = () => screen.getAllByTestId(/^[a-z]+Category$/i).map(({ dataset }) => dataset.testid);
  const moveWaterUp = async () => fireEvent.keyDown(await screen.findByTestId('drag_waterCategory'), { key: 'ArrowUp' });

  await tap('reordering');
  await moveWaterUp();
  await tap('Abbrechen');
  expect(localDatabase.objects('TrackingCategoryElement')).toHaveLength(0);
  expect(categories().slice(0, 2)).toEqual(['foodCategory', 'waterCategory']);

  await tap('reordering');
  await moveWaterUp();
  fireEvent.click(screen.getByLabelText('Stuhl', { selector: 'input' }));
  await tap('Fertig');
  expect(categories().slice(0, 3)).toEqual(['waterCategory', 'foodCategory', 'digestionCategory']);
  expect(edit().selectedCategory).toBe('waterCategory');
  expect(localDatabase.objects('TrackingCategoryElement')).toHaveLength(16);
});

test('a deep link opens the editor, and closing the editor leads back to the previous screen', async () => {
  await openModal(['TrackingDeepLinkScreen']);
  expect(route()).toBe('TrackingModal');
  await tap('Abbrechen');
  expect(route()).toBe('Home');
});

test('the request to accept new terms stays above an editor that a deep link opens', async () => {
  await openModal(['TrackingDeepLinkScreen', 'Notice']);
  expect(navigationRef.getRootState()?.routes.map(({ name }) => name)).toEqual(['Home', 'TrackingModal', 'Notice']);
});
