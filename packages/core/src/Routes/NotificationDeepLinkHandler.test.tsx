/*
 * Follows one tapped link through a questionnaire, using a small copy of the app's navigators with
 * empty screens.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react';

import { getCurrentRoute, navigate, navigationRef, NotificationDeepLinkHandler } from '.';
import { stackOf } from '../UI/testing/stackOf';

/**
 * The names and the nesting must match the handler's paths: it reaches the program through `App`
 * and `TabNavigator`.
 */
const App = stackOf({
  TabNavigator: stackOf({ DashboardStack: undefined, ProgramV2: undefined }),
  Questionnaire: stackOf({ 'Questionnaire/Questions': undefined, 'Questionnaire/Completion': undefined }),
  DiseaseMonitoringQuestionnaire: undefined,
  DiseaseMonitoringResults: undefined,
});
const Root = stackOf({ App });

test.each([
  ['Questionnaire', 'Questionnaire/Questions', 'Questionnaire/Completion'],
  ['DiseaseMonitoringQuestionnaire', 'DiseaseMonitoringQuestionnaire', 'DiseaseMonitoringResults'],
])('a tapped notification waits until the user has finished the %s and left its result', async (page, questions, result) => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Root />
    </NavigationContainer>,
  );
  const shown = () => getCurrentRoute()?.name;
  act(() => navigate(page));
  const openLink = async () => new NotificationDeepLinkHandler().open('kelvo://program');
  // True means that a route matched, not that its screen is open yet.
  expect(await act(openLink)).toBe(true);
  expect(shown()).toBe(questions);
  // The result page needs no more input, but the link still waits there, so that the user can read
  // it.
  act(() => navigate(result));
  expect(shown()).toBe(result);
  // The dashboard is the first page that holds nothing back, so the waiting link opens now.
  await act(async () => navigate('TabNavigator'));
  expect(shown()).toBe('ProgramV2');
});
