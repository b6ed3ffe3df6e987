import { InGerman } from '@kelvo/core/UI/testing';
import { type QuestionnaireDefinition, type QuestionnaireSubmission } from '@kelvo/core/Api';
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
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
  /** He comes back with these. */
  answers?: QuestionnaireSubmission['answers'];
  isOffline?: boolean;
}

/** The only section, from its first question or from where the user comes back to. What is sent is stored. */
function Section({ questionnaire, answers = [], isOffline }: SectionProps) {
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
  const submitAnswer = async (changed: QuestionnaireSubmission) => {
    if (isOffline) {
      const error = new Error('no network');
      setError(error);
      throw error;
    }
    submit(changed);
  };
  return (
    <QuestionnaireContext value={{ ...context, submitAnswer, submittingError }}>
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

test('an answer that was corrected on a second look stays corrected on the way back', async () => {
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

test('what a second look has opened is asked before anything is sent off', async () => {
  const questionnaire = aQuestionnaire({
    smokes: { type: 'char', block: 1, expressions: [goTo('wish', compared('smokes', '==', 'no'))] },
    cigarettes: { type: 'char', block: 1 },
    wish: { type: 'char', block: 1 },
  });
  render(<Section questionnaire={questionnaire} />, { wrapper: InGerman });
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

  test.each([
    [false, 'nights', ''],
    [true, 'signs', 'blood'], // it stays, to be sent again
  ])('comes before the next question (offline: %s)', async (isOffline, question, value) => {
    render(<Section questionnaire={questionnaire} isOffline={isOffline} />, { wrapper: InGerman });
    await answer('blood');
    expect([shown(), screen.getAllByText('signs').length]).toEqual([1, 1]);
    confirm();
    expect([shown(), screen.getAllByText(question).length, last('input-question').value]).toEqual([0, 1, value]);
  });

  test.each([
    [false, 1],
    [true, 0], // he reads that it isn't saved, and the next press leads out
  ])('comes before who has just ticked it leaves, and the tick counts (offline: %s)', async (isOffline, exits) => {
    onExit.mockClear();
    render(<Section questionnaire={questionnaire} isOffline={isOffline} />, { wrapper: InGerman });
    fireEvent.change(last('input-question'), { target: { value: 'blood' } });
    const leave = () => act(async () => fireEvent.click(last('questionnaire-exit-button')));
    await leave();
    expect([shown(), onExit.mock.calls.length]).toEqual([1, 0]);
    confirm();
    expect([shown(), onExit.mock.calls.length]).toEqual([0, exits]);
    await leave();
    expect([shown(), onExit.mock.calls.length]).toEqual([0, exits + 1]);
  });

  test.each([
    ['the app was closed on it', [anAnswer('signs', 'blood')], 1],
    ['more was answered since', [anAnswer('signs', 'blood'), anAnswer('nights', '2', '2026-03-10T09:01:00.000Z')], 0],
    ['it was ticked on a second look', [anAnswer('signs', 'blood', '2026-03-10T09:02:00.000Z'), anAnswer('nights', '2')], 1],
    ['there was no sign', [anAnswer('signs', 'none')], 0],
  ])('is shown to who comes back if he may have missed it: %s', (_, answers, times) => {
    render(<Section questionnaire={questionnaire} answers={answers} />, { wrapper: InGerman });
    expect(shown()).toBe(times);
    screen.queryAllByTestId('disclaimer-ok-button').forEach((button) => fireEvent.click(button));
    expect(shown()).toBe(0);
  });
});

test('a second tap on "Weiter" does not pass the next question', async () => {
  jest.useFakeTimers();
  render(<Section questionnaire={aQuestionnaire({ first: { type: 'char', block: 1 }, second: { type: 'char', block: 1 } })} />, {
    wrapper: InGerman,
  });
  const pauses = () => screen.queryAllByTestId('tap_pause');
  pauses().forEach((pause) => pause.remove()); // also those of the tests before
  await answer('Tee');
  // The pressed button's own ends too early when saving takes long, so the next question has another.
  expect([screen.getAllByText('second').length, pauses().length]).toEqual([1, 2]);
  jest.useRealTimers();
});
