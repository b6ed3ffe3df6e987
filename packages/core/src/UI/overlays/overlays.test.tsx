import { act, fireEvent, render, screen } from '@testing-library/react';

import { BaseAnimation, hexToRgb, LoadingOverlay, StatusOverlay, type LoadingOverlayProps, type StatusOverlayProps } from '.';
import { InGerman } from '../testing/InGerman';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => {
  act(() => {
    jest.advanceTimersByTime(ms);
  });
};

const isOpen = () => screen.queryByRole('dialog') !== null;

function status(props: Partial<StatusOverlayProps>) {
  const onSuccess = jest.fn();
  const draw = (next: Partial<StatusOverlayProps>) => <StatusOverlay loading={false} onSuccess={onSuccess} {...next} />;
  const { rerender } = render(draw(props), { wrapper: InGerman });
  return {
    onSuccess,
    set: (next: Partial<StatusOverlayProps>) => {
      rerender(draw(next));
    },
  };
}

describe('StatusOverlay', () => {
  test('shows the success for two seconds, then closes and tells the screen', () => {
    const { onSuccess, set } = status({ loading: true, message: 'Moment' });
    expect(screen.getByText('Moment')).toBeTruthy();
    set({ success: true, successMessage: 'Fertig' });
    expect(screen.getByText('Fertig')).toBeTruthy();
    pass(1999);
    expect(onSuccess).not.toHaveBeenCalled();
    pass(1);
    expect(onSuccess).toHaveBeenCalledTimes(1);
    expect(isOpen()).toBe(false);
  });

  test('a success that falls before tells nobody', () => {
    const { onSuccess, set } = status({ success: true });
    pass(1900);
    set({ success: false });
    pass(5000);
    expect(onSuccess).not.toHaveBeenCalled();
  });

  test('"Cancel" hides the error until something new happens', () => {
    const failed = { error: true, errorMessage: 'Kein Netz', onErrorCallToAction: jest.fn() };
    const { set } = status(failed);
    fireEvent.click(screen.getByText('Abbrechen'));
    expect(isOpen()).toBe(false);
    set({ loading: true });
    expect(isOpen()).toBe(true);
    set(failed);
    expect(screen.getByText('Kein Netz')).toBeTruthy();
    fireEvent.click(screen.getByText('Erneut versuchen'));
    expect(failed.onErrorCallToAction).toHaveBeenCalledTimes(1);
  });

  test('can be kept shut', () => {
    status({ loading: true, forceCloseOverlay: true });
    expect(isOpen()).toBe(false);
  });
});

describe('LoadingOverlay', () => {
  /** Each step sets the properties and lets time pass; the calls are what the screen was told in the end. */
  test.each<[string, [LoadingOverlayProps, number][], string[], boolean]>([
    [
      'a success is told after its pause',
      [
        [{ loading: true }, 0],
        [{ success: true }, 2500],
      ],
      ['success'],
      false,
    ],
    [
      'not before',
      [
        [{ loading: true }, 0],
        [{ success: true }, 2499],
      ],
      [],
      true,
    ],
    [
      'an error wins over a success',
      [
        [{ loading: true }, 0],
        [{ success: true, error: true }, 9000],
      ],
      ['error'],
      false,
    ],
    [
      'an error ends the pause of a success',
      [
        [{ success: true }, 1000],
        [{ success: true, error: true }, 9000],
      ],
      ['error'],
      false,
    ],
    [
      'a closed overlay tells nothing more',
      [
        [{ success: true }, 1000],
        [{}, 9000],
      ],
      [],
      false,
    ],
    [
      'nor one that loads again',
      [
        [{ success: true }, 1000],
        [{ success: true, loading: true }, 9000],
      ],
      [],
      true,
    ],
    [
      'held open, it waits for the success',
      [
        [{ loading: true, smoothSuccessTransition: true }, 0],
        [{ smoothSuccessTransition: true }, 9000],
      ],
      [],
      true,
    ],
    [
      'and goes with the error',
      [
        [{ loading: true, smoothSuccessTransition: true }, 0],
        [{ smoothSuccessTransition: true, error: true }, 0],
      ],
      ['error'],
      false,
    ],
  ])('%s', (_, steps, told, staysOpen) => {
    const calls: string[] = [];
    const draw = (props: LoadingOverlayProps) => (
      <LoadingOverlay {...props} onSuccess={() => calls.push('success')} onError={() => calls.push('error')} />
    );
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
])('%s as numbers', (text, numbers) => {
  expect(Object.values(hexToRgb(text))).toEqual(numbers);
});

test('an animation takes the given colour in its lowest layer only', () => {
  const { layers } = BaseAnimation({ primaryColor: '#FF0000' });
  const colours = layers.map((layer) => JSON.stringify(layer).includes('[1,0,0,1]'));
  expect(colours).toEqual([false, false, true]);
});
