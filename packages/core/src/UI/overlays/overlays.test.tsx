/*
 * Checks the two overlays from the outside, by the dialog, the texts and the callbacks, and two
 * helpers by their return values. Fake timers replace the real delays, so a test can stop one
 * millisecond before a delay ends. The tests of `StatusOverlay` drive it through `status`, while
 * those of `LoadingOverlay` are rows of a table that share one body. In both, a step hands over a
 * complete new set of props, as a parent component would by rendering again.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';

import { BaseAnimation, hexToRgb, LoadingOverlay, StatusOverlay, type LoadingOverlayProps, type StatusOverlayProps } from '.';
import { InGerman } from '../testing/InGerman';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * The timers set React state. `act` applies these updates before it returns, so the next assertion
 * sees the finished screen.
 */
const pass = (ms: number) => {
  act(() => {
    jest.advanceTimersByTime(ms);
  });
};

/**
 * `queryByRole` returns null when there is no dialog, where `getByRole` would throw.
 */
const isOpen = () => screen.queryByRole('dialog') !== null;

/**
 * Renders the overlay with one `onSuccess` mock that stays the same over all renders, so its calls
 * add up.
 */
function status(props: Partial<StatusOverlayProps>) {
  const onSuccess = jest.fn();
  // `next` is spread last, so a test can override `loading` and `onSuccess`.
  const draw = (next: Partial<StatusOverlayProps>) => <StatusOverlay loading={false} onSuccess={onSuccess} {...next} />;
  const { rerender } = render(draw(props), { wrapper: InGerman });
  return {
    onSuccess,
    // Replaces the props instead of merging them: after `{ loading: true }`, a call with `{
    // success: true }` also ends the loading.
    set: (next: Partial<StatusOverlayProps>) => {
      rerender(draw(next));
    },
  };
}

describe('StatusOverlay', () => {
  test('shows the success for two seconds, then closes and calls `onSuccess`', () => {
    const { onSuccess, set } = status({ loading: true, message: 'Moment' });
    expect(screen.getByText('Moment')).toBeTruthy();
    set({ success: true, successMessage: 'Fertig' });
    expect(screen.getByText('Fertig')).toBeTruthy();
    // One millisecond short of the default `successDelay` of 2000. The next `pass` completes it.
    pass(1999);
    expect(onSuccess).not.toHaveBeenCalled();
    pass(1);
    expect(onSuccess).toHaveBeenCalledTimes(1);
    // `success` is still true here, so the overlay has closed by its own state.
    expect(isOpen()).toBe(false);
  });

  test('does not call `onSuccess` when `success` becomes false before the delay is over', () => {
    const { onSuccess, set } = status({ success: true });
    pass(1900);
    set({ success: false });
    // Far beyond the 2000 ms, to show that the timer was cleared and not just postponed.
    pass(5000);
    expect(onSuccess).not.toHaveBeenCalled();
  });

  test('"Cancel" hides the error until the status changes', () => {
    const failed = { error: true, errorMessage: 'Kein Netz', onErrorCallToAction: jest.fn() };
    const { set } = status(failed);
    fireEvent.click(screen.getByText('Abbrechen'));
    expect(isOpen()).toBe(false);
    // `error` falls back to false in the same step. The changed flags undo the "Cancel".
    set({ loading: true });
    expect(isOpen()).toBe(true);
    set(failed);
    expect(screen.getByText('Kein Netz')).toBeTruthy();
    fireEvent.click(screen.getByText('Erneut versuchen'));
    expect(failed.onErrorCallToAction).toHaveBeenCalledTimes(1);
  });

  test('stays closed with `forceCloseOverlay`', () => {
    // `loading` alone would open the overlay, so only `forceCloseOverlay` can keep it closed.
    status({ loading: true, forceCloseOverlay: true });
    expect(isOpen()).toBe(false);
  });
});

describe('LoadingOverlay', () => {
  /** The columns: name, steps (the props, and the ms that pass afterwards), expected callbacks, whether the overlay is open in the end. */
  test.each<[string, [LoadingOverlayProps, number][], string[], boolean]>([
    [
      'calls `onSuccess` after the delay',
      [
        [{ loading: true }, 0],
        [{ success: true }, 2500],
      ],
      ['success'],
      false,
    ],
    [
      'does not call `onSuccess` before the delay is over',
      [
        [{ loading: true }, 0],
        [{ success: true }, 2499],
      ],
      [],
      true,
    ],
    [
      'calls only `onError` when success and error are set together',
      [
        [{ loading: true }, 0],
        [{ success: true, error: true }, 9000],
      ],
      ['error'],
      false,
    ],
    [
      'calls only `onError` when an error follows during the delay',
      [
        [{ success: true }, 1000],
        [{ success: true, error: true }, 9000],
      ],
      ['error'],
      false,
    ],
    [
      'closes without a callback when `success` becomes false during the delay',
      [
        [{ success: true }, 1000],
        [{}, 9000],
      ],
      [],
      false,
    ],
    [
      'calls no callback when loading starts again during the delay',
      [
        [{ success: true }, 1000],
        [{ success: true, loading: true }, 9000],
      ],
      [],
      true,
    ],
    [
      'with `smoothSuccessTransition`, stays open after loading has ended',
      [
        [{ loading: true, smoothSuccessTransition: true }, 0],
        [{ smoothSuccessTransition: true }, 9000],
      ],
      [],
      true,
    ],
    [
      'with `smoothSuccessTransition`, closes on an error',
      [
        [{ loading: true, smoothSuccessTransition: true }, 0],
        [{ smoothSuccessTransition: true, error: true }, 0],
      ],
      ['error'],
      false,
    ],
  ])('%s', (_, steps, told, staysOpen) => {
    // One list for both callbacks, so the comparison also catches a repeated call or a wrong
    // order.
    const calls: string[] = [];
    const draw = (props: LoadingOverlayProps) => (
      <LoadingOverlay {...props} onSuccess={() => calls.push('success')} onError={() => calls.push('error')} />
    );
    // Starts with no flag set, so that the first step of a row counts as a change and not as the
    // initial state.
    const { rerender } = render(draw({}), { wrapper: InGerman });
    for (const [props, ms] of steps) {
      rerender(draw(props));
      pass(ms);
    }
    expect(calls).toEqual(told);
    expect(isOpen()).toBe(staysOpen);
  });
});

test.each([
  ['#01B3A8', [1, 179, 168]],
  ['01b3a8', [1, 179, 168]],
  ['#fff', [0, 0, 0]],
  ['rgba(1, 2, 3, 1)', [0, 0, 0]],
])('hexToRgb turns %s into %j', (text, numbers) => {
  // The values come in the order r, g, b, in which `hexToRgb` creates them. For "#01B3A8" these
  // are 0x01 = 1, 0xB3 = 179 and 0xA8 = 168.
  expect(Object.values(hexToRgb(text))).toEqual(numbers);
});

test('BaseAnimation uses the given colour only in its lowest layer', () => {
  const { layers } = BaseAnimation({ primaryColor: '#FF0000' });
  // "#FF0000" becomes [1,0,0,1], because each part is divided by 255. `JSON.stringify` adds no
  // spaces, so the text searched for must have none either.
  const colours = layers.map((layer) => JSON.stringify(layer).includes('[1,0,0,1]'));
  // Layers are listed from top to bottom, so the last one is the lowest.
  expect(colours).toEqual([false, false, true]);
});
