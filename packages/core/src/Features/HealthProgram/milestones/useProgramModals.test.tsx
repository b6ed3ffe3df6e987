import { setConfig } from '@kelvo/app-config';
import { runAfterInteractions } from '@kelvo/platform/interactions';
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { legacy_createStore as createStore } from '@reduxjs/toolkit';
import { QueryClient, QueryClientProvider } from '@tanstack/react-query';
import { act, render, waitFor } from '@testing-library/react';
import { type ReactNode } from 'react';
import { InteractionManager } from 'react-native';
import { Provider } from 'react-redux';

import { TwoFactorAuthContext } from '../../../Account';
import { api, ProgrammesQuery } from '../../../Api';
import { navigationRef } from '../../../Routes';
import { turnTo } from '../../../UI/testing/turnTo';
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

let queries: QueryClient;

/** Opens an article on top of the program screen. The server reports the milestones in `next` when the user returns to the program. */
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
  queries = new QueryClient({ defaultOptions: { queries: { retry: false } } });
  render(
    <Provider store={createStore(() => ({ articles: { reportsUnderWay: 0, unsentProgress: {} } }))}>
      <QueryClientProvider client={queries}>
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
/** Returns to the program screen and waits until it has opened all pending modals. */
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
  ['completing a week', () => finishWeek(3, 70), [['WeekCompletedModal', { week: 3 }]]],
  ['completing the preparation, which has none', () => finishWeek(0, 63), []],
  [
    'completing the last week and thereby the program',
    () => {
      finishWeek(12, 70);
      events.emitProgramCompleted();
    },
    ['ProgramCompletionModal'],
  ],
  ['completing the entry questionnaire', events.emitQuestionnaireT0Completed, ['QuestionnaireT0CompletedModal']],
  ['unlocking a new week', events.emitNewWeekUnlocked, ['NewWeekUnlockedModal']],
  ['the end of the twelve weeks', events.emitTwelveWeeksOver, ['TwelveWeeksOverModal']],
  ['a reminder of unfinished content', events.emitProgressionReminder, ['ProgressionReminderModal']],
  ['unlocking a questionnaire', () => events.emitQuestionnaireUnlocked(due), [['QuestionnaireUnlockedModal', { slug: due }]]],
])('returning to the program screen opens the matching modals once after %s', async (_what, happen, modals) => {
  await openArticle();
  act(happen);
  expect(openPages()).toEqual(['Program', 'Article']);
  await goBack();
  await waitFor(() => expect(openPages()).toEqual(['Program', ...modals]));
  await closeModals();
  expect(openPages()).toEqual(['Program']);
});

test('does not announce the first week during a flare-up', async () => {
  await openArticle({}, InFlareUp);
  act(events.emitQuestionnaireT0Completed);
  await goBack();
  await act(() => new Promise<void>((resolve) => runAfterInteractions(resolve)));
  expect(openPages()).toEqual(['Program']);
});

test('opens the modals for all milestones that the server reports, the last one on top, and each only once', async () => {
  const server = await openArticle({ progress_reminder: 3, week_unlocked: 4 });
  await goBack();
  const opened = ['ProgressionReminderModal', ['NewWeekUnlockedModal', { week: 4 }]];
  await waitFor(() => expect(openPages()).toEqual(['Program', ...opened]));
  server.milestones = { progress_reminder: 3, week_unlocked: 4, t1_questionnaire_reminder: due };
  await closeModals();
  const reminder = ['QuestionnaireUnlockedModal', { slug: due, modalKey: 't1_questionnaire_reminder' }];
  await waitFor(() => expect(openPages()).toEqual(['Program', reminder]));
});

test('opens a modal for a milestone that was reached while the app was in the background, but not on top of another page', async () => {
  const server = await openArticle({ week_unlocked: 4 });
  await turnTo('hidden');
  await turnTo('visible');
  expect(openPages()).toEqual(['Program', 'Article']);
  await goBack();
  await waitFor(() => expect(openPages()).toEqual(['Program', ['NewWeekUnlockedModal', { week: 4 }]]));
  await closeModals();
  await turnTo('hidden');
  server.milestones = { week_unlocked: 5 };
  await turnTo('visible');
  await waitFor(() => expect(openPages()).toEqual(['Program', ['NewWeekUnlockedModal', { week: 5 }]]));
});

test.each([
  ['opens its modal on their return if it is still due', { week_unlocked: 4 }],
  ['opens no modal if it is no longer due', { progress_reminder: 3 }],
])('a milestone that is reported while the user reads %s', async (_, reported) => {
  let answer = (_milestones: object) => undefined as void;
  const server = await openArticle(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await goBack();
  await act(async () => navigationRef.navigate('Article'));
  answer(reported);
  await waitFor(() => expect(queries.getQueryData([ProgrammesQuery.userModals])).toEqual(reported));
  expect(openPages()).toEqual(['Program', 'Article']);
  server.milestones = { week_unlocked: 4 };
  await goBack();
  await waitFor(() => expect(openPages()).toEqual(['Program', ['NewWeekUnlockedModal', { week: 4 }]]));
});

test('announces the completed first phase once, as soon as the next questionnaire is known', async () => {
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
  await closeModals(); // the server still reports the milestone
  expect(openPages()).toEqual(['Program']);
});

test('opens no modal for the last week when the server reports the end of the program', async () => {
  const end = { program_end_reminder: true };
  await openArticle(end);
  act(() => finishWeek(12, 70));
  const animation = InteractionManager.createInteractionHandle(); // the article's closing animation
  await goBack();
  await waitFor(() => expect(openPages()).toEqual(['Program', 'ProgramCompletionModal']));
  InteractionManager.clearInteractionHandle(animation);
  await closeModals();
  expect(openPages()).toEqual(['Program']);
});

test('replaces the modal for the last week when the server reports the end of the program later', async () => {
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
