import { apiConfig } from '@kelvo/app-config/constants';

import { api } from '../clients/api';

/** A questionnaire that the study has released to the user, or will. */
export interface QuestionnaireArticle {
  id: number;
  title: string;
  questionnaire_slug: string;
  /** 0 to 1, sometimes as a text. */
  progress: number | string | null;
  active: boolean;
}

export async function getQuestionnaires(programId?: number): Promise<QuestionnaireArticle[]> {
  if (!programId) {
    throw new Error('ProgramId is not defined');
  }
  return (await api.get<QuestionnaireArticle[]>(`v3/programmes/${programId}/questionnaires-article/`)).data;
}

export const getQuestionnaireSlug = (n: number) => api.get<{ questionnaire: string }>(`/v4/questionnaires/questionnaire-slug/${n}/`);

/** All that the user has answered. */
export const getQuestionnaireSubmissions = () =>
  api.get<{ slug: string; answers: { question: string; value: unknown }[] }[]>('v2/questionnaires/submissions/');

export const exportPDF = (questionnaireId: number | string): string =>
  `${apiConfig.djangoBaseUrl}v2/questionnaires/${encodeURIComponent(questionnaireId)}/report/pdf/`;
