/*
 * Tests the result pages through `QuestionnaireResultsScreen`, with real navigation and queries
 * but a fake API client. Each test passes its server answer to `openResults`, waits for the first
 * element to appear and then checks German texts, test IDs or the route that an exit leads to.
 * Scores are given as the server sends them, so `scoreSSS` runs up to 500 and appears divided by
 * 5.
 */
import { type Client, type QuestionnaireReportResponse } from '@kelvo/core/Api';
import { InGerman } from '@kelvo/core/UI/testing';
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { fireEvent, render, screen, within } from '@testing-library/react';
import { useContext } from 'react';
import { View } from 'react-native';

import { APIContext } from '../APIContext';
import { QuestionnaireContext } from '../flow/QuestionnaireContext';
import { QuestionnaireResultsScreen } from '.';

const Host = createStackNavigator();
const Questionnaire = createStackNavigator();
/**
 * Created once for the whole file, so calls from one test remain visible to later ones unless the
 * Jest configuration clears mocks.
 */
const onExit = jest.fn();

/** Renders the results as in the app: in their own stack, inside the stack of the app or of the sign-up. */
function openResults(answer: () => Promise<QuestionnaireReportResponse>, slug = 'IBS-main', route = 'Questionnaire') {
  // Calls `answer` anew for each request, so a mock can fail first and succeed on a retry. The
  // cast is needed because only `get` exists.
  const client = { get: async () => ({ data: await answer() }) } as unknown as Client;
  function Inner() {
    // Replaces only the opened questionnaire and the exit callback, and keeps the context's other
    // values.
    const context = { ...useContext(QuestionnaireContext), slug, onExit };
    return (
      <QuestionnaireContext value={context}>
        <Questionnaire.Navigator screenOptions={{ headerShown: false }}>
          <Questionnaire.Screen name="Questionnaire/Results" component={QuestionnaireResultsScreen} />
        </Questionnaire.Navigator>
      </QuestionnaireContext>
    );
  }
  const before = (name: string) => <Host.Screen key={name} name={name} component={View} />;
  // The results are the fourth route, on top of three empty pages, so that a test can tell how far
  // back an exit goes.
  const routes = ['Tabs', 'Course', 'Article', route].map((name) => ({ name }));
  // Records the name of the outer stack's last route after each change of the navigation state.
  const at = jest.fn();
  // `retryDelay: 0` removes the growing pause between attempts, so tests with failing requests
  // don't have to wait for it.
  render(
    <InGerman>
      <APIContext value={client}>
        <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { retryDelay: 0 } } })}>
          <NavigationContainer initialState={{ routes, index: 3 }} onStateChange={(state) => at(state?.routes.at(-1)?.name)}>
            <Host.Navigator screenOptions={{ headerShown: false }}>
              {['Tabs', 'Course', 'Article'].map(before)}
              <Host.Screen name={route} component={Inner} />
            </Host.Navigator>
          </NavigationContainer>
        </QueryClientProvider>
      </APIContext>
    </InGerman>,
  );
  return at;
}

const sign = (name: string) => ({ name, description: `Mehr über ${name}` });
/**
 * The symptom scores appear as 52, 40 and 40, which gives an improvement by 12 and then no change.
 * Only the first report has warning signs.
 */
const ibs: QuestionnaireReportResponse = {
  track: 'IBS',
  reports: [
    { slug: 'IBS-main', completed: '2026-01-05T09:00:00Z', scoreSSS: 260, scoreQOL: 33.5, signsDanger: [sign('Blut')] },
    { slug: 'IBS-week-4', completed: '2026-02-02T09:00:00Z', scoreSSS: 200, scoreQOL: 51 },
    { slug: 'IBS-week-8', completed: '2026-03-02T09:00:00Z', scoreSSS: 200 },
  ],
};

test('shows the scores and changes of each report, and the signs only for the first one', async () => {
  openResults(async () => ibs);
  // Waits for the report to load. The checks after it can then run without waiting.
  await screen.findByText('33.5');
  expect(screen.getByText('05. Januar 2026')).toBeTruthy();
  fireEvent.click(screen.getByText('Andere', { selector: '[role=tab] *' }));
  expect(screen.getByText('Alarmsymptome:')).toBeTruthy();
  expect(screen.queryByText('Andere Symptome:')).toBeNull();

  const choose = (index: number) => {
    fireEvent.click(within(screen.getByTestId('questionnaire-result-carousel')).getAllByRole('radio')[index] as HTMLElement);
  };
  choose(1);
  expect(screen.getByText('Du hast dich um 12 Punkte verbessert!')).toBeTruthy();
  expect(screen.queryByRole('tab')).toBeNull();
  choose(2);
  expect(screen.getByText('Deine Symptomschwere hat sich nicht verändert.')).toBeTruthy();
  // Coming back to the first report selects the first tab again, although the second one was
  // selected before.
  choose(0);
  expect(screen.getAllByRole('tab').map((tab) => tab.getAttribute('aria-selected'))).toEqual(['true', 'false']);
});

// 200, 195 and 205 become 40, 39 and 41, so each change is exactly one point. The reports have no
// slugs, so the latest one is opened.
test.each([
  ['IBS', 195, 'Du hast dich um 1 Punkt verbessert!'],
  ['IBS', 205, 'Deine Symptomschwere hat sich um 1 Punkt erhöht.'],
  ['IBD', 205, /um 1 Punkt verschlechtert/],
] as const)('uses the singular for a change by one point (%s, from 200 to %d)', async (track, scoreSSS, sentence) => {
  openResults(async () => ({ track, reports: [{ scoreSSS: 200 }, { scoreSSS }] }));
  expect(await screen.findByText(sentence)).toBeTruthy();
});

test.each([
  ['IBS', 0],
  ['HB', 1],
  ['IBD', 0],
  ['IBD', 1],
] as const)('shows warning signs above all scores (%s, report %d)', async (track, index) => {
  // Holds scores for all three diseases, so that the same reports work with each `track`.
  const scores = { scoreSSS: 10, scoreQOL: 90, scoreSODA: 10, scoreQOLRAD: 90, scoreGAD7: 5 };
  // Index 0 gives a single report and index 1 gives two. The last one is opened, and only that one
  // has a sign.
  const slugs = ['first', 'second'].slice(0, index + 1);
  const reports = slugs.map((slug) => ({ slug, ...scores, signsDanger: slug === slugs.at(-1) ? [sign('Blut')] : [] }));
  openResults(async () => ({ track, reports }), slugs.at(-1));
  const danger = await screen.findByTestId('questionnaire-result-danger');
  expect(danger.textContent).toContain('Mehr über Blut');
  const score = screen.getByTestId(track === 'IBD' ? 'ibd-score-chart' : 'questionnaire-result-carousel');
  // The exact value also rules out nesting: if the score were inside the warning, the result would
  // contain a further bit.
  expect(danger.compareDocumentPosition(score)).toBe(Node.DOCUMENT_POSITION_FOLLOWING);
});

test('shows the warning signs of both the latest and the opened report in the summary for inflammatory bowel disease', async () => {
  const [blood, fever] = [sign('Blut'), sign('Fieber')];
  // The latest report comes first, so its Fieber and Blut lead. The Blut of the opened week 4 is
  // dropped as a duplicate, and Schmerz is absent because its report is neither the latest nor the
  // opened one.
  const found = { 'ibd-main': [sign('Schmerz')], 'ibd-week-4': [blood], 'ibd-week-8': [fever, blood] };
  openResults(
    async () => ({ track: 'IBD', reports: Object.entries(found).map(([slug, signsDanger]) => ({ slug, signsDanger })) }),
    'ibd-week-4',
  );
  const danger = await screen.findByTestId('questionnaire-result-danger');
  expect(
    within(danger)
      .getAllByText(/^Mehr über/)
      .map(({ textContent }) => textContent),
  ).toEqual(['Mehr über Fieber', 'Mehr über Blut']);
});

test('shows a missing score as a dash, without a verdict', async () => {
  openResults(async () => ({ track: 'IBS', reports: [{ completed: '2026-01-05T09:00:00Z', scoreQOL: 80 }] }));
  expect(await screen.findByText('–')).toBeTruthy();
  // Only the score that exists has a maximum next to it. The missing one is just a dash.
  expect(screen.getAllByText('/100')).toHaveLength(1);
  expect(screen.queryByText(/Dein Symptom-Score/)).toBeNull();
});

test('opens the latest report if the questionnaire has none', async () => {
  // No report has this slug, so `indexOfReport` falls back to the last index, which is the report
  // of 2 March.
  openResults(async () => ibs, 'IBS-week-12');
  expect(await screen.findByText('02. März 2026')).toBeTruthy();
});

test.each([{ reports: [] }, {}])('shows a message if there is no report at all: %j', async (answer) => {
  // The second case has no `reports` property at all, which the type doesn't allow, hence the
  // cast.
  openResults(async () => ({ track: 'HB', ...answer }) as QuestionnaireReportResponse);
  expect(await screen.findByText('Kein Ergebnis verfügbar')).toBeTruthy();
});

test('lets the user retry when a report could not be loaded', async () => {
  // The retry button must appear after at most two automatic attempts, because a third would
  // succeed and the button would never show.
  const answer = jest.fn().mockRejectedValueOnce(new Error('503')).mockRejectedValueOnce(new Error('503')).mockResolvedValue(ibs);
  openResults(answer);
  fireEvent.click(await screen.findByTestId('provider-retry-button'));
  expect(await screen.findByText('33.5')).toBeTruthy();
});

test.each([
  ['questionnaire-result-close', ibs, 'Course'],
  ['get_started_ibd_questionnaire_results_button', { ...ibs, track: 'IBD' as const }, 'Tabs'],
])('%s closes the results and opens the right page', async (button, report, page) => {
  // Both exits skip the article directly below: closing leads to the course, and the main button
  // goes all the way to the tabs.
  const at = openResults(async () => report);
  fireEvent.click(await screen.findByTestId(button));
  expect(at).toHaveBeenLastCalledWith(page);
});

test('continues into the app from every exit during the sign-up', async () => {
  // The route's name is what marks the sign-up here. All three exits must then call `onExit` and
  // leave the outer stack as it is. Since `onExit` is a mock, the results stay open and the next
  // exit can be tried.
  const at = openResults(async () => ibs, 'IBS-main', 'OnboardingQuestionnaire');
  fireEvent.click(await screen.findByTestId('questionnaire-result-close'));
  fireEvent.click(screen.getByTestId('questionnaire-result-contact'));
  fireEvent.keyUp(window, { key: 'Escape' });
  expect(onExit).toHaveBeenCalledTimes(3);
  expect(at).not.toHaveBeenCalled();
});
