/*
 * Plays the quiz through its bottom sheet in German, tapping on visible texts as a user would.
 * `openQuiz` renders the sheet in a small host and returns the list of request bodies, which keeps
 * filling while `tap` works through the pages. The server fails on each request, so the tests also
 * show that the quiz goes on without it.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { type InternalAxiosRequestConfig } from 'axios';
import { useState } from 'react';

import { api } from '../../Api';
import { InGerman } from '../../UI/testing/InGerman';
import { QuizBottomSheet } from './QuizBottomSheet';

/**
 * A choice counts as correct if its text starts with 'richtig', so the taps in the tests reveal
 * which answers are given.
 */
const question = (text: string, ...choices: string[]) => ({
  question: text,
  choices: choices.map((choice) => ({ choice, correct: choice.startsWith('richtig') })),
});
/**
 * The first question has two correct choices, either of which must count as right.
 */
const quiz = [question('Erste?', 'richtig 1', 'falsch 1', 'richtig 1b'), question('Zweite?', 'falsch 2', 'richtig 2')];

function openQuiz() {
  const sent: unknown[] = [];
  // Replaces the transport of the shared `api`, so nothing reaches a network. Axios has already
  // serialised the body when it calls an adapter, hence the parsing.
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    sent.push(JSON.parse(String(config.data)));
    throw new Error('The server is away');
  };
  // Keeps the open state outside the sheet, as a real page does. Its button 'Quiz' reopens the
  // sheet after it was closed.
  function Host() {
    const [isOpen, setOpen] = useState(true);
    return (
      <InGerman>
        <button onClick={() => setOpen(true)}>Quiz</button>
        <QuizBottomSheet isOpen={isOpen} setQuizState={setOpen} quiz={quiz} articleId={7} resetArticle={() => undefined} />
      </InGerman>
    );
  }
  render(<Host />);
  return sent;
}

/**
 * Taps one after the other: each text is looked up only when the updates of the previous tap are
 * done. `getByText` compares the whole text, so 'Quiz' doesn't match 'Quiz starten', and it throws
 * if there isn't exactly one match.
 */
const tap = (...texts: string[]) =>
  texts.reduce(async (before, text) => {
    await before;
    await act(async () => void fireEvent.click(screen.getByText(text)));
  }, Promise.resolve());

test('the quiz continues where it was closed, and sends the answers of each completed run once', async () => {
  const sent = openQuiz();
  // The second tap on the first question must not improve the result: 'falsch 1' counts, which is
  // why the run is sent as [false, true].
  await tap('Quiz starten', 'falsch 1', 'richtig 1', 'Nächste Frage', 'Quiz überspringen');
  expect(screen.queryByText('Zweite?')).toBeNull();
  await tap('Quiz');
  expect(screen.getByText('Zweite?')).toBeTruthy();
  await tap('richtig 2', 'Ergebnis ansehen');
  expect(screen.getByText('Fast perfekt')).toBeTruthy();
  // Closing and reopening the finished quiz shows the result again, without sending it a second
  // time.
  await tap('Fertig', 'Quiz');
  expect(sent).toEqual([{ answers: [false, true] }]);

  await tap('Nochmal spielen', 'Quiz starten', 'richtig 1b', 'Nächste Frage', 'richtig 2', 'Ergebnis ansehen');
  expect(screen.getByText('Volle Punktzahl')).toBeTruthy();
  await tap('Nochmal spielen', 'Quiz starten', 'falsch 1', 'Nächste Frage', 'falsch 2', 'Ergebnis ansehen', 'Artikel nochmal lesen');
  expect(sent).toEqual([{ answers: [false, true] }, { answers: [true, true] }, { answers: [false, false] }]);
  // `resetArticle` does nothing in this host, so the result page must disappear without its help.
  expect(screen.queryByText('Vielleicht beim nächsten Mal')).toBeNull();
});

test('tells screen reader users whether the answer was correct, and moves the focus to the next step', async () => {
  openQuiz();
  await tap('Quiz starten', 'falsch 1');
  expect(screen.getByText('Leider falsch. Richtig ist: richtig 1, richtig 1b')).toBeTruthy();
  // The choice that had the focus is done with, so keyboard and screen reader users continue from
  // the button, and then from the new question.
  expect(document.activeElement?.textContent).toBe('Nächste Frage');
  await tap('Nächste Frage');
  expect(document.activeElement?.textContent).toBe('Zweite?');
  await tap('richtig 2');
  expect(screen.getByText('Richtig!')).toBeTruthy();
});
