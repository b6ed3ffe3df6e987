/*
 * Runs the reader, the rating and the feedback screen in a real stack navigator, with an article
 * in the local database and a store that only records progress reports. The steps follow one user
 * through three slides, a rating of two stars and a written reason. The later steps depend on the
 * earlier ones, as they share the article, the navigation state and the recorded reports.
 */
import { localDatabase } from '@kelvo/database';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { legacy_createStore as createStore } from '@reduxjs/toolkit';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { Provider } from 'react-redux';

import { emptyDatabase } from '../../../../database/src/testing/emptyDatabase';
import { type AppAction } from '../../Effects';
import { navigate, navigationRef } from '../../Routes';
import { InGerman } from '../../UI/testing/InGerman';
import { patchArticleProgressInit, type ProgressReport } from '../articlesActions';
import { ArticleFeedback } from './ArticleFeedback';
import { SlideArticleScreenV2 } from './SlideArticleScreenV2';

const Stack = createStackNavigator();

/**
 * Waits until the element exists, so it also works right after a change of screen. The async `act`
 * lets the updates and promises that the click starts settle before the next step.
 */
const tap = async (testId: string) => {
  const button = await screen.findByTestId(testId);
  await act(async () => void fireEvent.click(button));
};

test('reports the reading progress and the rating, and after a poor rating also asks for the reason and reports it', async () => {
  // React Navigation warns that a route parameter is a function. This would only matter if the navigation state were persisted.
  const warnings = jest.spyOn(console, 'warn').mockImplementation();
  await emptyDatabase();
  const chapters = [1, 2, 3].map((id) => ({ id, title: `Tipp ${id}`, text: 'Iss langsam.' }));
  localDatabase.write(() => localDatabase.create('Article', { id: 9, title: 'Drei Tipps', chapters }));
  const reports: ProgressReport[] = [];
  // Stands in for the real reducer: it keeps the payloads in the order of dispatch and leaves the
  // state unchanged.
  const store = createStore((state: object = {}, action: AppAction) => {
    if (patchArticleProgressInit.match(action)) {
      reports.push(action.payload);
    }
    return state;
  });
  render(
    <Provider store={store}>
      <InGerman>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator screenOptions={{ headerShown: false }}>
            <Stack.Screen name="ProgramV2">{() => 'the program'}</Stack.Screen>
            <Stack.Screen name="SlideArticleV2" component={SlideArticleScreenV2} />
            <Stack.Screen name="ArticleFeedback" component={ArticleFeedback} />
          </Stack.Navigator>
        </NavigationContainer>
      </InGerman>
    </Provider>,
  );
  // Navigates through the shared ref, which works only once the container is mounted. `ProgramV2`
  // stays below as the first route.
  await act(async () => {
    navigate('SlideArticleV2', { articleId: 9, programId: 3 });
  });
  await tap('articleFinishButton');
  // The second of three slides is index 1, and 1 / 3 rounds to 0.33.
  await waitFor(() => expect(reports).toEqual([{ articleId: 9, programId: 3, progress: 0.33 }]));
  // The same button first turns the page and later finishes the article. Waiting for its new label
  // ensures that the next tap finishes.
  await tap('articleFinishButton');
  await screen.findByText(/^Fertig!/);
  await tap('articleFinishButton');
  await tap('articleRatingStar_2');
  await tap('articleRatingButton');
  fireEvent.change(await screen.findByTestId('articleFeedbackInput'), { target: { value: 'Zu kurz' } });
  await tap('articleFeedbackSendButton');
  // The first two reports are those of paging. The rating is reported before the reason, which
  // follows as a report of its own with rating 1.
  expect(reports.slice(2)).toEqual([
    { articleId: 9, programId: 3, progress: 1, rating: 2 },
    { articleId: 9, programId: 3, progress: 1, rating: 1, feedback: 'Zu kurz' },
  ]);
  expect(localDatabase.objectForPrimaryKey('Article', 9)?.progress).toBe(1);
  // Sending the reason closes the reader, and the given program id leads to the program.
  expect(navigationRef.getCurrentRoute()?.name).toBe('ProgramV2');
  expect(warnings.mock.calls).toEqual([[expect.stringContaining('ArticleFeedback > params.onSubmit')]]);
});
