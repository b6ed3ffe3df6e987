import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react';

import { getCurrentRoute, navigate, navigationRef, NotificationDeepLinkHandler } from '.';

const Stack = createStackNavigator();
const Page = () => null;
const stackOf = (...names: string[]) =>
  function Screens() {
    return (
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        {names.map((name) => (
          <Stack.Screen
            key={name}
            name={name}
            component={name === 'TabNavigator' ? Tabs : name === 'Questionnaire' ? Questionnaire : Page}
          />
        ))}
      </Stack.Navigator>
    );
  };
const Tabs = stackOf('DashboardStack', 'ProgramV2');
const Questionnaire = stackOf('Questionnaire/Questions', 'Questionnaire/Completion');
const App = stackOf('TabNavigator', 'Questionnaire', 'DiseaseMonitoringQuestionnaire', 'DiseaseMonitoringResults');

test.each([
  ['Questionnaire', 'Questionnaire/Questions', 'Questionnaire/Completion'],
  ['DiseaseMonitoringQuestionnaire', 'DiseaseMonitoringQuestionnaire', 'DiseaseMonitoringResults'],
])('a tapped notification waits until the user has finished the %s and left its result', async (page, questions, result) => {
  render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="App" component={App} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
  const shown = () => getCurrentRoute()?.name;
  act(() => navigate(page));
  const openLink = async () => new NotificationDeepLinkHandler().open('kelvo://program');
  expect(await act(openLink)).toBe(true);
  expect(shown()).toBe(questions);
  act(() => navigate(result));
  expect(shown()).toBe(result);
  await act(async () => navigate('TabNavigator'));
  expect(shown()).toBe('ProgramV2');
});
