import { useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useEffectEvent } from 'react';

import { getQuestionnaireSlug, ProgrammesApi, ProgrammesQuery } from '../../../Api';
import { useWaitForProgressReports } from '../../../Articles';
import { useSeenEffect } from '../../../Notifications';
import { getCurrentRoute } from '../../../Routes';
import { type Milestone } from './acknowledge';
import { type ModalKey, modalRoutes } from './modalKeys';

const queryKey = [ProgrammesQuery.userModals];
/** The milestones in the server's last response, for all screens. The server may repeat a milestone, but its modal opens only once. */
const openedKey = [ProgrammesQuery.userModals, 'opened'];

/** On top of these routes, the modal of another milestone may open. */
const milestoneRoutes: ReadonlySet<string | undefined> = new Set(Object.values(modalRoutes));

type Open = (key: ModalKey, params?: object) => void;

const reminder =
  (modalKey: Milestone) =>
  (slug: unknown): Parameters<Open> => ['QUESTIONNAIRE_UNLOCKED', { slug, modalKey }];

/** In the order in which the modals open, so the last one is on top. */
const modals: readonly [Milestone, (value: unknown) => Parameters<Open>][] = [
  ['program_end_reminder', () => ['PROGRAM_COMPLETED']],
  ['progress_reminder', () => ['PROGRESSION_REMINDER']],
  ['t0_questionnaire_reminder', reminder('t0_questionnaire_reminder')],
  ['t1_questionnaire_reminder', reminder('t1_questionnaire_reminder')],
  ['t2_questionnaire_reminder', reminder('t2_questionnaire_reminder')],
  ['t3_questionnaire_reminder', reminder('t3_questionnaire_reminder')],
  ['week_unlocked', (week) => (week === 1 ? ['QUESTIONNAIRE_T0_COMPLETED'] : ['NEW_WEEK_UNLOCKED', { week }])],
  ['phase0_completed', (slug) => ['PHASE_0_COMPLETED', { slug }]],
];

/** The modal for the completed first phase needs a slug from a second request. If that request fails, no modal opens yet. */
async function getDue(): Promise<Record<string, unknown>> {
  const due = await ProgrammesApi.userModals();
  if (!due.phase0_completed) {
    return due;
  }
  const { questionnaire } = (await getQuestionnaireSlug(0)).data;
  return { ...due, phase0_completed: { questionnaire_slug: questionnaire } };
}

/** Opens the modals for the milestones that the server reports. */
export function useTimeBasedModals(open: Open): void {
  const client = useQueryClient();
  const navigation = useNavigation();
  const progressIsReported = useWaitForProgressReports();
  const { data, dataUpdatedAt, isError, refetch } = useQuery({
    queryKey,
    queryFn: async () => {
      await progressIsReported();
      return getDue();
    },
    enabled: false,
  });
  useSeenEffect(
    useCallback(() => {
      void refetch();
    }, [refetch]),
  );

  const openDue = useEffectEvent((flags: Record<string, unknown>) => {
    const due = modals.filter(([name]) => flags[name]);
    const idOf = ([name]: (typeof modals)[number]) => `${name} ${JSON.stringify(flags[name])}`;
    const opened = client.getQueryData<string[]>(openedKey) ?? [];
    client.setQueryDefaults(openedKey, { gcTime: Infinity });
    client.setQueryData(openedKey, due.map(idOf));
    for (const modal of due.filter((one) => !opened.includes(idOf(one)))) {
      const [name, toOpening] = modal;
      open(...toOpening(flags[name]));
    }
  });
  const isUndisturbed = useEffectEvent(() => navigation.isFocused() || milestoneRoutes.has(getCurrentRoute()?.name));
  useEffect(() => {
    // A response that arrives while another screen is open is ignored: it may be outdated when the user returns, and is then refetched.
    if (data && !isError && isUndisturbed()) {
      openDue(data);
    }
  }, [data, dataUpdatedAt, isError]);
}
