import { setConfig } from '@kelvo/app-config';
import { runAfterInteractions } from '@kelvo/platform/interactions';
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, waitFor } from '@testing-library/react';
import { type ReactNode } from 'react';
import { InteractionManager } from 'react-native';
import { Provider } from 'react-redux';
import { legacy_createStore as createStore } from 'redux';

import { TwoFactorAuthContext } from '../../../Account';
import { api } from '../../../Api';
import { navigationRef } from '../../../Routes';
import * as events from '../programEvents';
import { modalRoutes } from './modalKeys';
import { useProgramModals } from './useProgramModals';

const Stack = createStackNavigator();
const Page = () => null;
function Program() {
  useProgramModals();
  return null;
}

const nothing = () => undefined;
const account = { userMetaData: { groups: ['flare_up'] }, updateUserMetaData: nothing, deleteSubtype: nothing, resetUserMetaData: nothing };
const InFlareUp = ({ children }: { children: ReactNode }) => (
  <TwoFactorAuthContext.Provider value={account}>{children}</TwoFactorAuthContext.Provider>
);

const openPages = () => navigationRef.getRootState()?.routes.map(({ name, params }) => (params ? [name, params] : name));

/** The program's page lies below an article that is open. At the next visit the server will name these milestones. */
async function openArticle(next: object | Promise<object> = {}, wrapper?: typeof InFlareUp) {
  setConfig('programs', { IBS: { w0: { id: 63 } } });
  const server: { milestones: object | Promise<object>; questionnaire: () => Promise<object> } = {
    milestones: {},
    questionnaire: async () => ({ questionnaire: 'ibs-main' }),
  };
  api.defaults.adapter = async (config) => {
    const asked = config.url?.includes('questionnaire-slug') ? server.questionnaire() : Promise.resolve(server.milestones);
    return { status: 200, data: await asked, config } as never;
  };
  render(
    <Provider store={createStore(() => ({ articles: { reportsUnderWay: 0 } }))}>
      <QueryClientProvider client={new QueryClient({ defaultOptions: { queries: { retry: false } } })}>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator screenOptions={{ animation: 'none' }}>
            {['Program', 'Article', ...Object.values(modalRoutes)].map((name) => (
              <Stack.Screen key={name} name={name} component={name === 'Program' ? Program : Page} />
            ))}
          </Stack.Navigator>
        </NavigationContainer>
      </QueryClientProvider>
    </Provider>,
    { wrapper },
  );
  await act(async () => navigationRef.navigate('Article'));
  server.milestones = next;
  return server;
}
const goBack = () => act(async () => navigationRef.goBack());
/** Back to the program, until it has opened all that waits for it. */
async function closeModals(): Promise<void> {
  await act(async () => navigationRef.dispatch(StackActions.popTo('Program')));
  await act(() => new Promise<void>((resolve) => runAfterInteractions(resolve)));
}
const finishWeek = (index: number, phase: number) =>
  events.emitModuleComplete({
    module: { id: 500, modules_phases: [{ id: phase, module_title: '', title: '', module_progress: 1 }] },
    index,
  });

const due = { questionnaire_slug: 'ibs-week-4' };

test.each<[string, () => void, unknown[]]>([
  ['a finished week', () => finishWeek(3, 70), [['WeekCompletedModal', { week: 3 }]]],
  ['the preparation', () => finishWeek(0, 63), []],
  [
    'the last week, and the program with it',
    () => {
      finishWeek(12, 70);
      events.emitProgramCompleted();
    },
    ['ProgramCompletionModal'],
  ],
  ['the entry questionnaire', events.emitQuestionnaireT0Completed, ['QuestionnaireT0CompletedModal']],
  ['a new week', events.emitNewWeekUnlocked, ['NewWeekUnlockedModal']],
  ['the end of the twelve weeks', events.emitTwelveWeeksOver, ['TwelveWeeksOverModal']],
  ['open content', events.emitProgressionReminder, ['ProgressionReminderModal']],
  ['a questionnaire', () => events.emitQuestionnaireUnlocked(due), [['QuestionnaireUnlockedModal', { slug: due }]]],
])('the program tells of %s once it is in front again, and only once', async (_what, happen, modals) => {
  await openArticle();
  act(happen);
  expect(openPages()).toEqual(['Program', 'Article']);
  await goBack();
  await waitFor(() => expect(openPages()).toEqual(['Program', ...modals]));
  await closeModals();
  expect(openPages()).toEqual(['Program']);
});

test('nobody is welcomed to the first week in a flare-up: it waits', async () => {
  await openArticle({}, InFlareUp);
  act(events.emitQuestionnaireT0Completed);
  await goBack();
  await act(() => new Promise<void>((resolve) => runAfterInteractions(resolve)));
  expect(openPages()).toEqual(['Program']);
});

test('what the server names opens at once, the last on top, and not again while it stays', async () => {
  const server = await openArticle({ progress_reminder: 3, week_unlocked: 4 });
  await goBack();
  const opened = ['ProgressionReminderModal', ['NewWeekUnlockedModal', { week: 4 }]];
  await waitFor(() => expect(openPages()).toEqual(['Program', ...opened]));
  server.milestones = { progress_reminder: 3, week_unlocked: 4, t1_questionnaire_reminder: due };
  await closeModals();
  const reminder = ['QuestionnaireUnlockedModal', { slug: due, modalKey: 't1_questionnaire_reminder' }];
  await waitFor(() => expect(openPages()).toEqual(['Program', reminder]));
});

test('the first phase is celebrated once: when the questionnaire is known that comes next', async () => {
  const server = await openArticle({ phase0_completed: true });
  const known = server.questionnaire;
  const fail = jest.fn(() => Promise.reject(new Error('Network Error')));
  server.questionnaire = fail;
  await goBack();
  await waitFor(() => expect(fail).toHaveBeenCalled());
  expect(openPages()).toEqual(['Program']);

  server.questionnaire = known;
  await act(async () => navigationRef.navigate('Article'));
  await goBack();
  await waitFor(() => expect(openPages()).toEqual(['Program', ['Phase0CompletedModal', { slug: { questionnaire_slug: 'ibs-main' } }]]));
  await closeModals(); // the server has not heard of it yet
  expect(openPages()).toEqual(['Program']);
});

test('the end of the program, told by the server, is the end of its last week, too', async () => {
  const end = { program_end_reminder: true };
  await openArticle(end);
  act(() => finishWeek(12, 70));
  const animation = InteractionManager.createInteractionHandle(); // the article slides out
  await goBack();
  await waitFor(() => expect(openPages()).toEqual(['Program', 'ProgramCompletionModal']));
  InteractionManager.clearInteractionHandle(animation);
  await closeModals();
  expect(openPages()).toEqual(['Program']);
});

test('where the last week is faster than the server, the end of the program takes its place', async () => {
  let name = (_milestones: object) => undefined as void;
  await openArticle(
    new Promise((resolve) => {
      name = resolve;
    }),
  );
  act(() => finishWeek(12, 70));
  await goBack();
  await waitFor(() => expect(openPages()).toEqual(['Program', ['WeekCompletedModal', { week: 12 }]]));
  name({ program_end_reminder: true });
  await waitFor(() => expect(openPages()).toEqual(['Program', 'ProgramCompletionModal']));
});
