/*
 * Runs the barcode scanner with a simulated camera, a mocked catalogue search and a clock that the
 * tests move themselves. `hold` feeds codes to the scanner picture by picture, and the tests then
 * check the lookups, the unsaved entries and whether the scanner asked to be closed. Camera state,
 * clock and server mock are shared by the tests; camera and server are reset before each one.
 */
import { type CameraPermission, type ScannedCode } from '@kelvo/platform/camera';
import { setClock } from '@kelvo/platform/clock';
import { act, fireEvent, screen } from '@testing-library/react';

import { searchMedications } from '../../../Api';
import { getMedicationTrackingData } from '../../trackingSelectors';
import { showEditor } from '../../testing/showEditor';
import { TrackingMedicationBarcodeScanView } from './TrackingMedicationBarcodeScanView';

/**
 * The prefix `mock` is needed: Jest moves `jest.mock` calls to the top of the module and lets
 * their factories refer only to outer variables named this way.
 */
const mockCamera = { permission: 'granted' as CameraPermission, isThere: true, report: (_codes: ScannedCode[]): void => undefined };

jest.mock('@kelvo/platform/camera', () => ({
  CameraView: ({ active, onCodes }: { active: boolean; onCodes: (codes: ScannedCode[]) => void }) => {
    // Set at every render, so pictures reach the callback of the latest one, and an inactive
    // camera reports nothing.
    mockCamera.report = active ? onCodes : () => undefined;
    return 'Kamerabild';
  },
  camera: {
    // These functions read `mockCamera` when they are called, so a test can change it after the
    // module was mocked.
    isAvailable: async () => mockCamera.isThere,
    permission: async () => mockCamera.permission,
    requestPermission: async () => mockCamera.permission,
  },
}));
// Replaces just the search and keeps the rest of the module real.
jest.mock('../../../Api', () => ({ ...jest.requireActual<object>('../../../Api'), searchMedications: jest.fn() }));

const server = jest.mocked(searchMedications);
const pill = { id: 7, name: 'Pille', barcode: '4711', unit: { id: 1, name: 'ml' } };
/**
 * Without arguments it gives an empty result, which stands for a code that the catalogue does not
 * know.
 */
const answer = (...results: object[]) => ({ data: { results } }) as never;

/**
 * Never set back between tests, so time only moves forward. The clock reads this variable at each
 * call and follows every step.
 */
let time = 0;
beforeEach(() => {
  server.mockReset();
  Object.assign(mockCamera, { permission: 'granted', isThere: true });
  setClock(() => time);
});
afterAll(() => setClock(null));

async function openScanner() {
  const dismiss = jest.fn();
  const editor = await showEditor(<TrackingMedicationBarcodeScanView isOpen dismiss={dismiss} />);
  return {
    dismiss,
    // Closes the scanner through its prop, as its parent does, with the same `dismiss`.
    close: () => editor.change(<TrackingMedicationBarcodeScanView isOpen={false} dismiss={dismiss} />),
    entries: () => getMedicationTrackingData(editor.edit().unsavedTracking).map((entry) => [entry.getMedicationName(), entry.value]),
    /** Holds a code before the camera for this number of pictures, at ten pictures per second. */
    hold: (value: string, pictures: number) =>
      act(async () => {
        for (let picture = 0; picture < pictures; picture++) {
          // Time advances before the picture is reported, so 30 pictures span three seconds.
          time += 100;
          // A second code is in view in every picture. The lookup is still expected for the first
          // one.
          mockCamera.report([{ value }, { value: 'another code' }]);
          // Lets pending promise callbacks, such as a lookup's answer, run between two pictures.
          await Promise.resolve();
        }
      }),
  };
}

test('a package that is held before the camera is looked up and added once, then the scanner closes', async () => {
  server.mockResolvedValue(answer(pill));
  const scanner = await openScanner();
  await scanner.hold('4711', 30);
  // `dismiss` is a mock that closes nothing, so the scanner is still rendered here and has to
  // ignore the next package by itself.
  await scanner.hold('4712', 5);
  expect(server).toHaveBeenCalledTimes(1);
  expect(server).toHaveBeenCalledWith({ barcode: '4711', limit: 100, offset: 0 });
  expect(scanner.entries()).toEqual([['Pille', 1000]]);
  expect(scanner.dismiss).toHaveBeenCalledTimes(1);
});

test('nothing is added after the scanner was closed', async () => {
  // Keeps the resolve function, so that the answer can be made to arrive after the scanner was
  // closed.
  let arrive: (found: never) => void = () => undefined;
  server.mockReturnValue(new Promise((resolve) => (arrive = resolve)) as never);
  const scanner = await openScanner();
  await scanner.hold('4711', 1);
  scanner.close();
  await act(async () => arrive(answer(pill)));
  expect(scanner.entries()).toEqual([]);
});

// The answers are given as functions, so the rejected promise is created at the lookup and not
// while the table is built, when nothing would handle it.
test.each([
  ['that the catalogue does not know', async () => answer(), 'Tut uns leid!'],
  ['that can not be looked up offline', () => Promise.reject(new Error('Network Error')), 'Keine Verbindung'],
])('lets the user enter the name for a code %s', async (_why, lookUp, title) => {
  server.mockImplementation(lookUp as never);
  const scanner = await openScanner();
  await scanner.hold('4711', 30);
  // Thirty pictures of the same code cause one lookup, even when it fails.
  expect(server).toHaveBeenCalledTimes(1);
  expect(screen.getByRole('heading', { name: title })).toBeTruthy();
  const ok = () => screen.getByTestId('ok_button');
  // A name of spaces alone must add nothing. The later "Omas Tropfen " is stored without its
  // trailing space.
  fireEvent.change(screen.getByTestId('text_input'), { target: { value: ' ' } });
  fireEvent.click(ok());
  expect(scanner.entries()).toEqual([]);
  fireEvent.change(screen.getByTestId('text_input'), { target: { value: 'Omas Tropfen ' } });
  fireEvent.click(ok());
  expect(scanner.entries()).toEqual([['Omas Tropfen', 1000]]);
  expect(scanner.dismiss).toHaveBeenCalled();
});

test('when the user declines to name a package, asks again only after the package was taken away', async () => {
  server.mockResolvedValue(answer());
  const scanner = await openScanner();
  await scanner.hold('4711', 5);
  // More than one button can have this name, so the last one is taken.
  fireEvent.click(screen.getAllByRole('button', { name: 'Abbrechen' }).at(-1) as HTMLElement);
  // Five more seconds without a gap count as the same package, so there is no second lookup.
  await scanner.hold('4711', 50);
  expect(server).toHaveBeenCalledTimes(1);
  // Three seconds without any picture count as taking the package away, after which the same code
  // is looked up again.
  time += 3000;
  await scanner.hold('4711', 5);
  expect(server).toHaveBeenCalledTimes(2);
});

test.each<[CameraPermission, boolean, string]>([
  ['denied', true, 'Kamerazugriff erforderlich'],
  ['not-determined', true, 'Kamerazugriff erlauben'],
  ['granted', false, 'Kamera nicht verfügbar'],
])('shows the matching notice for camera permission "%s" (camera present: %s)', async (permission, isThere, title) => {
  // Must be set before the scanner opens. The third case shows that a granted permission is not
  // enough when there is no camera.
  Object.assign(mockCamera, { permission, isThere });
  await openScanner();
  expect(screen.getByRole('heading', { name: title })).toBeTruthy();
  expect(screen.queryByText('Kamerabild')).toBeNull();
});
