import { forgetUnsavedTexts, localDatabase, openLocalDatabase } from '@kelvo/database';
import { appState } from '@kelvo/platform/appState';
import { hideApp, keepUnfinished } from '@kelvo/platform/restart';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { TextInput } from './TextInput';
import { useUnsavedText } from './useUnsavedText';

function Form({ outlivesForm }: { outlivesForm?: boolean }) {
  const [text, setText] = useState('');
  useUnsavedText('form', text, setText, outlivesForm);
  return <TextInput testID="field" value={text} onChangeText={setText} />;
}

const field = () => screen.getByTestId<HTMLInputElement>('field');
const type = (value: string) => fireEvent.change(field(), { target: { value } });
const kept = () => localDatabase.objects('UnsavedText').map(({ text }) => text);
function turnTo(state: DocumentVisibilityState) {
  jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
  act(() => void document.dispatchEvent(new Event('visibilitychange')));
}

beforeAll(() => openLocalDatabase());
beforeEach(() => {
  turnTo('visible');
  forgetUnsavedTexts();
});

test('the file has a text only while the form can not be seen', () => {
  const { unmount } = render(<Form />);
  type('Mir fehlt');
  expect(kept()).toEqual([]);
  turnTo('hidden');
  expect(kept()).toEqual(['Mir fehlt']);
  turnTo('visible');
  expect(kept()).toEqual([]);
  type(' ');
  turnTo('hidden');
  expect(kept()).toEqual([]);
  unmount();
});

test('after a start that nobody asked for, the form goes on with the text; who leaves it is done with it', () => {
  localDatabase.write(() => localDatabase.create('UnsavedText', { form: 'form', text: 'Mir fehlt' }));
  const { unmount } = render(<Form />);
  expect(field().value).toBe('Mir fehlt');
  type('Mir fehlt nichts');
  turnTo('hidden');
  unmount();
  expect(kept()).toEqual([]);
});

test('a text that outlives its form is gone when it was sent', () => {
  const first = render(<Form outlivesForm />);
  type('Mir fehlt');
  first.unmount();
  const second = render(<Form outlivesForm />);
  expect(field().value).toBe('Mir fehlt');
  type('');
  second.unmount();
  expect(kept()).toEqual([]);
});

test('a page that closes while the app is ending does not take its text along', async () => {
  const { unmount } = render(<Form />);
  type('Mir fehlt');
  await keepUnfinished();
  unmount();
  expect(kept()).toEqual(['Mir fehlt']);
});

test('who comes back too late, and is signed out in that moment, finds his text after the sign-in', async () => {
  const stop = appState.onChange((state) => {
    if (state === 'active') {
      hideApp();
      void keepUnfinished();
    }
  });
  const { unmount } = render(<Form />);
  type('Mir fehlt');
  turnTo('hidden');
  turnTo('visible');
  unmount();
  expect(kept()).toEqual(['Mir fehlt']);
  stop();
  document.documentElement.classList.remove('ending');
});
