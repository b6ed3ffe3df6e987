import { useConfig } from '@kelvo/app-config';
import { APIContext, useGoalsAnswer } from '@kelvo/questionnaire';
import { useContext } from 'react';

import { useUserMetaData } from '../../../Account';

type Programs = Record<string, { t0?: { slug?: string } } | undefined>;
const noPrograms: Programs = {};

/** The goals that the user chose in the entry questionnaire. An empty list when they chose none or have not answered it. */
export function useQuestionnaireGoals() {
  const programs = useConfig<Programs>('programs', noPrograms);
  const programType = useUserMetaData((user) => user?.programType) || 'IBS';
  return useGoalsAnswer(useContext(APIContext), programs[programType]?.t0?.slug || 'IBS-main');
}
