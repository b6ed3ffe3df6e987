import { forgetUnsavedTexts, keepUnsavedText, localDatabase, openLocalDatabase } from '@kelvo/database';
import { appState } from '@kelvo/platform/appState';
import { nowMs, setClock } from '@kelvo/platform/clock';
import { hideApp, saveUnfinishedWork } from '@kelvo/platform/restart';
import { fireEvent, render, screen } from '@testing-library/react';
import { useState } from 'react';

import { turnTo } from '../testing/turnTo';
import { TextInput } from './TextInput';
import { useUnsavedAnswer, useUnsavedText } from './useUnsavedText';

function Form({ outlivesForm }: { outlivesForm?: boolean }) {
  const [text, setText] = useState('');
  useUnsavedText('form', text, setText, outlivesForm);
  return <TextInput testID="field" value={text} onChangeText={setText} />;
}

function Choice({ lifetimeMs }: { lifetimeMs?: number }) {
  const [chosen, setChosen] = useState('');
  useUnsavedAnswer('choice', chosen, setChosen, lifetimeMs);
  return <TextInput testID="field" value={chosen} onChangeText={setChosen} />;
}

const field = () => screen.getByTestId<HTMLInputElement>('field');
const type = (value: string) => fireEvent.change(field(), { target: { value } });
const kept = () => localDatabase.objects('UnsavedText').map(({ text }) => text);
beforeAll(() => openLocalDatabase());
beforeEach(async () => {
  await turnTo('visible');
  forgetUnsavedTexts();
});

test('stores the text only while the app is in the background', async () => {
  const { unmount } = render(<Form />);
  type('Mir fehlt');
  expect(kept()).toEqual([]);
  await turnTo('hidden');
  expect(kept()).toEqual(['Mir fehlt']);
  await turnTo('visible');
  expect(kept()).toEqual([]);
  type(' ');
  await turnTo('hidden');
  expect(kept()).toEqual([]);
  unmount();
});

test('restores the text after the phone has ended the app, and deletes it when the user leaves the form', async () => {
  localDatabase.write(() => localDatabase.create('UnsavedText', { form: 'form', text: 'Mir fehlt' }));
  const { unmount } = render(<Form />);
  expect(field().value).toBe('Mir fehlt');
  type('Mir fehlt nichts');
  await turnTo('hidden');
  unmount();
  expect(kept()).toEqual([]);
});

test('with `outlivesForm`, keeps the text when the user leaves the form, and deletes it once the field is empty', () => {
  const first = render(<Form outlivesForm />);
  type('Mir fehlt');
  first.unmount();
  const second = render(<Form outlivesForm />);
  expect(field().value).toBe('Mir fehlt');
  type('');
  second.unmount();
  expect(kept()).toEqual([]);
});

test('keeps the text when the form unmounts because the app is ending', async () => {
  const { unmount } = render(<Form />);
  type('Mir fehlt');
  await saveUnfinishedWork();
  unmount();
  expect(kept()).toEqual(['Mir fehlt']);
});

test('keeps the text when the user returns too late and is signed out at that moment', async () => {
  const stop = appState.onChange((state) => {
    if (state === 'active') {
      hideApp();
      void saveUnfinishedWork();
    }
  });
  const { unmount } = render(<Form />);
  type('Mir fehlt');
  await turnTo('hidden');
  await turnTo('visible');
  unmount();
  expect(kept()).toEqual(['Mir fehlt']);
  stop();
  document.documentElement.classList.remove('ending');
});

test.each([
  [11, 'Ibuprofen'],
  [13, ''],
])('%d hours after the phone has ended the app, an unsaved choice is restored as "%s"', async (hours, restored) => {
  const { unmount } = render(<Choice />);
  type('Ibuprofen');
  await saveUnfinishedWork();
  unmount();
  const later = nowMs() + hours * 3_600_000;
  setClock(() => later);
  render(<Choice />);
  expect([field().value, kept()]).toEqual([restored, []]);
  setClock(null);
});

test.each([
  ['restored if its lifetime is infinite', Infinity, '["Suppe"]'],
  ['discarded otherwise', undefined, ''],
])('a choice that an older version of the app stored without its time is %s', (_, lifetimeMs, restored) => {
  keepUnsavedText('choice', '["Suppe"]');
  render(<Choice lifetimeMs={lifetimeMs} />);
  expect(field().value).toBe(restored);
});
