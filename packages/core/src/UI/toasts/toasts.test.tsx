/*
 * Drives the provider through the hook, with fake timers that stop one millisecond before and
 * exactly at the end of a toast's 3000 ms. The timing tests look for text on the screen, so they
 * cover the state, the timer and the card together.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';

import { ToastProvider, useToast } from '.';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => {
  act(() => {
    jest.advanceTimersByTime(ms);
  });
};

/**
 * `Reader` draws nothing and passes the hook's result out through `opened`, so that a test can
 * raise toasts from outside the component tree.
 */
function open() {
  const opened: { toast?: ReturnType<typeof useToast> } = {};
  const Reader = () => {
    opened.toast = useToast();
    return null;
  };
  render(<Reader />, { wrapper: ToastProvider });
  return (title: string) => {
    act(() => opened.toast?.success({ title }));
  };
}

test('a second toast replaces the first and has its own three seconds', () => {
  const show = open();
  show('first');
  pass(1000);
  show('second');
  expect(screen.queryByText('first')).toBeNull();
  pass(2999);
  expect(screen.queryByText('second')).not.toBeNull();
  pass(1);
  expect(screen.queryByText('second')).toBeNull();
});

test('a tapped toast disappears at once, and its timer does not hide the next one too early', () => {
  const show = open();
  show('touched');
  pass(500);
  const card = screen.getByTestId('toast');
  fireEvent.mouseDown(card);
  fireEvent.mouseUp(card);
  expect(screen.queryByText('touched')).toBeNull();
  pass(1000);
  show('next');
  // The tapped toast's timer would have fired 1500 ms after `next` appeared, well within this
  // wait.
  pass(2999);
  expect(screen.queryByText('next')).not.toBeNull();
});

test('useToast throws outside of a ToastProvider', () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const Lost = () => {
    useToast();
    return null;
  };
  expect(() => render(<Lost />)).toThrow('useToast must be used within a ToastProvider');
});
