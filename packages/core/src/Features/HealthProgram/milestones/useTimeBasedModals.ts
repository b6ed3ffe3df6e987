import { useFocusEffect, useIsFocused, useNavigation } from '@react-navigation/native';
import { useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useEffect, useEffectEvent } from 'react';

import { getQuestionnaireSlug, ProgrammesApi, ProgrammesQuery } from '../../../Api';
import { useReportedProgress } from '../../../Articles';
import { getCurrentRoute } from '../../../Routes';
import { type Milestone } from './acknowledge';
import { type ModalKey, modalRoutes } from './modalKeys';

const queryKey = [ProgrammesQuery.userModals];
/** What the last answer held, for all pages that open modals: each flag opens its modal once, though it may stay for a while. */
const openedKey = [ProgrammesQuery.userModals, 'opened'];

/** One milestone may follow the other. */
const milestoneRoutes: ReadonlySet<string | undefined> = new Set(Object.values(modalRoutes));

type Open = (key: ModalKey, params?: object) => void;

const reminder =
  (modalKey: Milestone) =>
  (slug: unknown): Parameters<Open> => ['QUESTIONNAIRE_UNLOCKED', { slug, modalKey }];

/** In the order in which they open: the last one lies on top. */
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

/** The end of the first phase leads on to a questionnaire, which the server names only when asked. Without it, all of this waits. */
async function getDue(): Promise<Record<string, unknown>> {
  const due = await ProgrammesApi.userModals();
  if (!due.phase0_completed) {
    return due;
  }
  const { questionnaire } = (await getQuestionnaireSlug(0)).data;
  return { ...due, phase0_completed: { questionnaire_slug: questionnaire } };
}

/** Opens what the server says is due. */
export function useTimeBasedModals(open: Open): void {
  const client = useQueryClient();
  const navigation = useNavigation();
  const isInFront = useIsFocused();
  const progressIsReported = useReportedProgress();
  const { data, isError, refetch } = useQuery({
    queryKey,
    queryFn: async () => {
      await progressIsReported();
      return getDue();
    },
    enabled: false,
  });
  useFocusEffect(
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
    // The answer may come when the user has gone on, to write an entry perhaps. Then it waits until he is back.
    if (data && !isError && isUndisturbed()) {
      openDue(data);
    }
  }, [data, isError, isInFront]);
}
