import { InGerman } from '@kelvo/core/UI/testing';
import { type QuestionnaireSubmission } from '@kelvo/core/Api';
import { createNavigationContainerRef, NavigationContainer, type ParamListBase } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { useContext, useState } from 'react';

import { QuestionnaireContext } from '../flow/QuestionnaireContext';
import { QuestionnaireScreenNames as Names } from '../flow/screenNames';
import { aQuestionnaire } from '../testing/questionnaire';
import { QuestionsScreen } from './QuestionsScreen';
import { SectionOutroScreen } from './SectionOutroScreen';

const Stack = createStackNavigator();
const navigation = createNavigationContainerRef<ParamListBase>();
const questionnaire = aQuestionnaire({ helped: { type: 'char', block: 1 } });
const blocks = [{ id: 1, name: '', section_name: '', explanation: '', order: 0, time_estimate: 1 }];

/** A section with one question. What is sent is stored. */
function Section() {
  const [submission, submit] = useState<QuestionnaireSubmission>({ id: 1, slug: 'IBS-main', answers: [], completed: null, history: [] });
  const context = { ...useContext(QuestionnaireContext), questionnaire, blocks, submission };
  return (
    <QuestionnaireContext value={{ ...context, submitAnswer: async (changed) => submit(changed) }}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ animation: 'none' }}>
          <Stack.Screen name={Names.Questions} component={QuestionsScreen} initialParams={{ startQuestionSlug: 'helped' }} />
          <Stack.Screen name={Names.SectionOutro} component={SectionOutroScreen} />
        </Stack.Navigator>
      </NavigationContainer>
    </QuestionnaireContext>
  );
}
const last = (testID: string) => screen.getAllByTestId<HTMLInputElement>(testID).at(-1) as HTMLInputElement;

test('an answer that was corrected on a second look stays corrected on the way back', async () => {
  render(<Section />, { wrapper: InGerman });
  const answer = async (value: string) => {
    fireEvent.change(last('input-question'), { target: { value } });
    fireEvent.click(last('submit-answer'));
    await waitFor(() => expect(navigation.getCurrentRoute()?.name).toBe(Names.SectionOutro));
  };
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
