import { InGerman } from '@kelvo/core/UI/testing';
import { type QuestionnaireDefinition, type QuestionnaireSubmission } from '@kelvo/core/Api';
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { useContext, useState } from 'react';

import { QuestionnaireContext } from '../flow/QuestionnaireContext';
import { QuestionnaireScreenNames as Names } from '../flow/screenNames';
import { buildPreviousNavigationCache } from '../model/path';
import { aQuestionnaire, compared, goTo } from '../testing/questionnaire';
import { QuestionsScreen } from './QuestionsScreen';
import { SectionOutroScreen } from './SectionOutroScreen';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<ParamListBase>();
const completeQuestionnaire = jest.fn();
const blocks = [{ id: 1, name: '', section_name: '', explanation: '', order: 0, time_estimate: 1 }];

/** The only section, from its first question. What is sent is stored. */
function Section({ questionnaire }: { questionnaire: QuestionnaireDefinition }) {
  const [submission, submit] = useState<QuestionnaireSubmission>({ id: 1, slug: 'IBS-main', answers: [], completed: null, history: [] });
  const previousNavigationCache = buildPreviousNavigationCache(questionnaire);
  const context = {
    ...useContext(QuestionnaireContext),
    questionnaire,
    blocks,
    submission,
    previousNavigationCache,
    completeQuestionnaire,
  };
  return (
    <QuestionnaireContext value={{ ...context, submitAnswer: async (changed) => submit(changed) }}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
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
