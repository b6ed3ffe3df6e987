/*
 * Tests how recipe notices are opened, reported and closed, with real navigation and a mocked
 * server. The helper replaces the HTTP adapter, renders a stack with an empty list screen and the
 * two notice screens, and returns the array of reported names. That array keeps filling while a
 * test runs, so the tests compare it after waiting for the screen to change.
 */
import { openLocalDatabase } from '@kelvo/database';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { type InternalAxiosRequestConfig } from 'axios';

import { InGerman } from '../../../UI/testing/InGerman';
import { ToastProvider } from '../../../UI/toasts';

type Flags = Record<string, boolean>;

/** Renders the recipe list. The mocked server clears a notice that is reported as shown, except for the ones in `refused`. */
async function openList(due: string[], refused: string[] = []) {
  // Awaited before the imports below. Static imports at the top of the file would be evaluated
  // earlier, before the database is open.
  await openLocalDatabase();
  const [{ api }, { useRecipeModals }, modals] = await Promise.all([
    import('../../../Api'),
    import('../hooks/useRecipeModals'),
    import('.'),
  ]);
  // Each due notice starts as true. For example, ['a', 'b'] becomes { a: true, b: true }.
  const flags: Flags = Object.fromEntries(due.map((name) => [name, true]));
  const reports: string[] = [];
  // Replaces the transport of the shared API client, so each of its requests ends here. A POST is
  // taken as a report, and any other request just reads the flags.
  api.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
    if (config.method === 'post') {
      // Axios has already turned the body into a JSON string by the time the adapter runs, so it
      // is parsed again.
      const { modal_title: name } = JSON.parse(String(config.data)) as { modal_title: string };
      reports.push(name);
      // The name is recorded before the refusal, so failed attempts show up in the reports too.
      // The flag stays true, which means the server would still call the notice due.
      if (refused.includes(name)) {
        throw new Error('The server is ill');
      }
      flags[name] = false;
    }
    // Returns a copy, so that clearing a flag later doesn't change data that the app has already
    // received.
    return { data: { ...flags }, status: 200, statusText: '', headers: {}, config };
  };
  const Stack = createStackNavigator();
  // Stands in for the recipe list and runs just the hook that opens the notices, so the list's own
  // requests stay out of the test.
  const List = () => {
    useRecipeModals();
    return null;
  };
  // The query client is new for each call, so no cached flags pass from one test to the next. The
  // route names have to match the ones the app navigates to.
  render(
    <InGerman>
      <ToastProvider>
        <QueryClientProvider client={new QueryClient()}>
          <NavigationContainer>
            <Stack.Navigator screenOptions={{ headerShown: false, presentation: 'transparentModal', animation: 'none' }}>
              <Stack.Screen name="RecipeList" component={List} />
              <Stack.Screen name="PreQuestionnaireRecipeModal" component={modals.PreQuestionnaireRecipeModal} />
              <Stack.Screen name="RecipeFilterReminderModal" component={modals.RecipeFilterReminderModal} />
            </Stack.Navigator>
          </NavigationContainer>
        </QueryClientProvider>
      </ToastProvider>
    </InGerman>,
  );
  return reports;
}

/**
 * Reads the titles in document order, from the bottom notice to the top one. Covered dialogs can
 * be hidden from assistive technology, and the hidden option includes them.
 */
const titles = () =>
  screen.queryAllByRole('dialog', { hidden: true }).map((dialog) => dialog.querySelector('[role=heading], h1, h2')?.textContent);
const close = (testID: string) => fireEvent.click(screen.getByTestId(testID));

/**
 * The German titles of the notices, which the tests compare with the rendered headings.
 */
const questionnaire = 'Personalisiere deine Rezepte';
const filters = 'Deine personalisierten Rezepte';
const flareUp = 'Wir haben deine Rezeptsammlung angepasst.';

// The names are passed in a different order from the one expected on screen, so the test also
// proves that the app sets the order itself.
test('opens all due notices on top of each other and reports each one as shown', async () => {
  const reports = await openList(['showSymptomFlareUpInfoModal', 'showIntroToFiltersModal', 'showCompleteT0ReminderModal']);
  await waitFor(() => expect(titles()).toEqual([questionnaire, filters, flareUp]));
  expect(reports).toEqual(['showCompleteT0ReminderModal', 'showIntroToFiltersModal', 'showSymptomFlareUpInfoModal']);
  // Closes the top notice and checks that the other two stay and that nothing reopens in its
  // place.
  close('recipeModals_flareUpPersonalization');
  await waitFor(() => expect(titles()).toEqual([questionnaire, filters]));
  close('recipeModals_afterT0Questionnaire');
  close('recipeModals_beforeT0Questionnaire_dismiss');
  await waitFor(() => expect(titles()).toEqual([]));
});

// The refused report leaves the flag set, so the app has to remember by itself that this notice
// was already opened.
test('does not reopen a closed notice when reporting it as shown fails', async () => {
  const reports = await openList(['showPostFlareUpInfoModal'], ['showPostFlareUpInfoModal']);
  // Waits for the error message, so that the notice is closed after the report has failed and not
  // while it is still running.
  await screen.findByText('Etwas ist schiefgelaufen.');
  close('recipeModals_postFlareUpPersonalization');
  await waitFor(() => expect(titles()).toEqual([]));
  // A single entry shows that the failed report was not sent a second time.
  expect(reports).toEqual(['showPostFlareUpInfoModal']);
});
