import { getAnalyticsLogs } from '@kelvo/analytics';
import { InGerman } from '@kelvo/core/UI/testing';
import { type QuestionnaireDefinition, type QuestionnaireSubmission } from '@kelvo/core/Api';
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useContext, useState } from 'react';

import { QuestionnaireContext } from '../flow/QuestionnaireContext';
import { QuestionnaireScreenNames as Names } from '../flow/screenNames';
import { buildPreviousNavigationCache } from '../model/path';
import { anAnswer, aQuestionnaire, compared, goTo, note } from '../testing/questionnaire';
import { QuestionsScreen } from './QuestionsScreen';
import { SectionOutroScreen } from './SectionOutroScreen';
import { SectionsOverviewScreen } from './SectionsOverviewScreen';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<ParamListBase>();
const completeQuestionnaire = jest.fn();
const onExit = jest.fn();
const blocks = [{ id: 1, name: '', section_name: '', explanation: '', order: 0, time_estimate: 1 }];

interface SectionProps {
  questionnaire: QuestionnaireDefinition;
  /** The stored answers of a user who returns to the questionnaire. */
  answers?: QuestionnaireSubmission['answers'];
  isOffline?: boolean;
  /** Answers are stored only once this promise resolves, and not at all if it rejects. */
  saving?: Promise<void>;
  /** Answers that the user has given on another device. The next save loads them. */
  elsewhere?: QuestionnaireSubmission['answers'];
}

/** Renders a questionnaire with one section: its first question or, for a returning user, the overview. Submitted answers are stored. */
function Section({ questionnaire, answers = [], isOffline, saving, elsewhere = [] }: SectionProps) {
  const [submission, submit] = useState<QuestionnaireSubmission>({ id: 1, slug: 'IBS-main', answers, completed: null, history: [] });
  const previousNavigationCache = buildPreviousNavigationCache(questionnaire);
  const context = {
    ...useContext(QuestionnaireContext),
    questionnaire,
    blocks,
    submission,
    previousNavigationCache,
    completeQuestionnaire,
    onExit,
  };
  const [submittingError, setError] = useState<Error | null>(null);
  const [submittingAnswer, setSubmitting] = useState(false);
  const submitAnswer = async (changed: QuestionnaireSubmission) => {
    if (isOffline) {
      const error = new Error('no network');
      setError(error);
      throw error;
    }
    setSubmitting(true);
    try {
      await saving;
    } finally {
      setSubmitting(false);
    }
    submit({ ...changed, answers: [...changed.answers, ...elsewhere] });
  };
  return (
    <QuestionnaireContext value={{ ...context, submitAnswer, submittingAnswer, submittingError }}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator
          screenOptions={{ animation: 'none' }}
          initialRouteName={answers.length > 0 ? Names.SectionsOverview : Names.Questions}
        >
          <Stack.Screen name={Names.SectionsOverview} component={SectionsOverviewScreen} />
          <Stack.Screen name={Names.Questions} component={QuestionsScreen} initialParams={{ startQuestionSlug: questionnaire.head }} />
          <Stack.Screen name={Names.SectionOutro} component={SectionOutroScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </QuestionnaireContext>
  );
}
const last = (testID: string) => screen.getAllByTestId<HTMLInputElement>(testID).at(-1) as HTMLInputElement;

const answer = async (value: string) => {
  fireEvent.change(last('input-question'), { target: { value } });
  await act(async () => fireEvent.click(last('submit-answer')));
};

test('keeps an answer that was corrected in the review when the user goes back', async () => {
  render(<Section questionnaire={aQuestionnaire({ helped: { type: 'char', block: 1 } })} />, { wrapper: InGerman });
  await answer('Tee');
  fireEvent.click(last('section-outro-first-question-button'));
  expect(last('input-question').value).toBe('Tee');
  await answer('Tee und Ruhe');
  for (const _ of [1, 2, 3]) {
    act(() => navigation.goBack());
  }
  expect(navigation.canGoBack()).toBe(false);
  expect(last('input-question').value).toBe('Tee und Ruhe');
});

test('shows the answer that the user has meanwhile given to the next question on another device', async () => {
  const questionnaire = aQuestionnaire({ meals: { type: 'char', block: 1 }, least_trusted: { type: 'char', block: 1 } });
  render(<Section questionnaire={questionnaire} elsewhere={[anAnswer('least_trusted', 'Milch')]} />, { wrapper: InGerman });
  await answer('3');
  expect([screen.getAllByText('least_trusted').length, last('input-question').value]).toEqual([1, 'Milch']);
});

test('returns to an answer that could not be saved, if the user has gone back during the save', async () => {
  const questionnaire = aQuestionnaire({ meals: { type: 'char', block: 1 }, helped: { type: 'char', block: 1 } });
  const { rerender } = render(<Section questionnaire={questionnaire} />, { wrapper: InGerman });
  await answer('3');
  let failSave: (reason: Error) => void = () => undefined;
  const saving = new Promise<void>((_, reject) => {
    failSave = reject;
  });
  rerender(<Section questionnaire={questionnaire} saving={saving} />);
  await answer('Tee');
  fireEvent.click(last('previous-question'));
  expect(last('input-question').value).toBe('3');
  await act(async () => failSave(new Error('no network')));
  expect(last('input-question').value).toBe('Tee');
});

const aboutSmoking = aQuestionnaire({
  smokes: { type: 'char', block: 1, expressions: [goTo('wish', compared('smokes', '==', 'no'))] },
  cigarettes: { type: 'char', block: 1 },
  wish: { type: 'char', block: 1 },
});

test('still shows the answer to the next question after a correction that leads there directly', async () => {
  render(<Section questionnaire={aboutSmoking} />, { wrapper: InGerman });
  for (const value of ['yes', '3', 'Ruhe']) {
    await answer(value);
  }
  fireEvent.click(last('section-outro-first-question-button'));
  await answer('no');
  expect(last('input-question').value).toBe('Ruhe');
});

test('asks the questions that a correction in the review has added, before the questionnaire is completed', async () => {
  render(<Section questionnaire={aboutSmoking} />, { wrapper: InGerman });
  await answer('no');
  await answer('none');
  fireEvent.click(last('section-outro-first-question-button'));
  await answer('yes');
  fireEvent.click(last('previous-question'));
  fireEvent.click(last('previous-question'));
  fireEvent.click(last('section-outro-next-button'));
  expect(screen.getByText('cigarettes')).toBeTruthy();
  await answer('3');
  await answer('none');
  expect(completeQuestionnaire).not.toHaveBeenCalled();
  fireEvent.click(last('section-outro-next-button'));
  expect(completeQuestionnaire).toHaveBeenCalledTimes(1);
});

describe('a note about an alarm sign', () => {
  const questionnaire = aQuestionnaire({
    signs: { type: 'char', block: 1, expressions: [note('Ruf heute noch an.', compared('signs', '!=', 'none'))] },
    nights: { type: 'char', block: 1 },
  });
  const shown = () => screen.queryAllByText('Ruf heute noch an.').length;
  const confirm = () => fireEvent.click(screen.getByTestId('disclaimer-ok-button'));
  const leave = () => act(async () => fireEvent.click(last('questionnaire-exit-button')));
  const countExitEvents = () => getAnalyticsLogs().split('questionnaire:exit-questionnaire').length - 1;

  test.each([
    [false, 'nights', ''],
    [true, 'signs', 'blood'], // the question stays, so that the answer can be sent again
  ])('comes before the next question (offline: %s)', async (isOffline, question, value) => {
    render(<Section questionnaire={questionnaire} isOffline={isOffline} />, { wrapper: InGerman });
    await answer('blood');
    expect([shown(), screen.getAllByText('signs').length]).toEqual([1, 1]);
    confirm();
    expect([shown(), screen.getAllByText(question).length, last('input-question').value]).toEqual([0, 1, value]);
  });

  test.each([
    [false, 1],
    [true, 0], // the user is told that the answer isn't saved, and the next press leaves
  ])('is shown for a new answer before the user leaves the questionnaire (offline: %s)', async (isOffline, exits) => {
    onExit.mockClear();
    const earlierEvents = countExitEvents();
    render(<Section questionnaire={questionnaire} isOffline={isOffline} />, { wrapper: InGerman });
    fireEvent.change(last('input-question'), { target: { value: 'blood' } });
    await leave();
    expect([shown(), onExit.mock.calls.length]).toEqual([1, 0]);
    confirm();
    expect([shown(), onExit.mock.calls.length]).toEqual([0, exits]);
    await leave();
    expect([shown(), onExit.mock.calls.length]).toEqual([0, exits + 1]);
    await waitFor(() => expect(countExitEvents() - earlierEvents).toBe(exits + 1)); // none for a press that did not leave
  });

  test('is shown before the user leaves, if they changed the answer after it could not be saved', async () => {
    onExit.mockClear();
    render(<Section questionnaire={questionnaire} isOffline />, { wrapper: InGerman });
    await answer('none');
    fireEvent.change(last('input-question'), { target: { value: 'blood' } });
    await leave();
    expect([shown(), onExit.mock.calls.length]).toEqual([1, 0]);
  });

  test('is shown once while the answer is still being saved, and the user can leave in the meantime', async () => {
    onExit.mockClear();
    let finish = () => {};
    const saving = new Promise<void>((resolve) => {
      finish = resolve;
    });
    render(<Section questionnaire={questionnaire} saving={saving} />, { wrapper: InGerman });
    await answer('blood');
    expect(shown()).toBe(1);
    confirm();
    expect([shown(), screen.queryAllByText('nights').length]).toEqual([0, 0]);
    await leave();
    expect([shown(), onExit.mock.calls.length]).toEqual([0, 1]);
    await act(async () => finish());
    expect([shown(), screen.queryAllByText('nights').length]).toEqual([0, 1]);
  });

  test.each([
    ['the app was closed while it was shown', [anAnswer('signs', 'blood')], 1],
    ['another question was answered later', [anAnswer('signs', 'blood'), anAnswer('nights', '2', '2026-03-10T09:01:00.000Z')], 0],
    ['the answer was changed in the review', [anAnswer('signs', 'blood', '2026-03-10T09:02:00.000Z'), anAnswer('nights', '2')], 1],
    ['the answer was no alarm sign', [anAnswer('signs', 'none')], 0],
  ])('is shown to a returning user only if they may have missed it: %s', (_, answers, times) => {
    render(<Section questionnaire={questionnaire} answers={answers} />, { wrapper: InGerman });
    expect(shown()).toBe(times);
    screen.queryAllByTestId('disclaimer-ok-button').forEach((button) => fireEvent.click(button));
    expect(shown()).toBe(0);
  });
});

test('pauses taps on the next question, so that a double tap on "Weiter" does not skip it', async () => {
  jest.useFakeTimers();
  render(<Section questionnaire={aQuestionnaire({ first: { type: 'char', block: 1 }, second: { type: 'char', block: 1 } })} />, {
    wrapper: InGerman,
  });
  const pauses = () => screen.queryAllByTestId('tap_pause');
  pauses().forEach((pause) => pause.remove()); // also those left over from earlier tests
  await answer('Tee');
  // The pause of the pressed button ends too early when saving takes long, so the next question has a pause of its own.
  expect([screen.getAllByText('second').length, pauses().length]).toEqual([1, 2]);
  jest.useRealTimers();
});
