import { api } from '../../Api';
import { type Progress } from '../../Articles';

/** A questionnaire that the study has released to the user, or will. */
export interface QuestionnaireArticle {
  id: number;
  title: string;
  questionnaire_slug: string;
  progress: Progress;
  active: boolean;
}

export async function getQuestionnaires(programId?: number): Promise<QuestionnaireArticle[]> {
  if (!programId) {
    throw new Error('ProgramId is not defined');
  }
  return (await api.get<QuestionnaireArticle[]>(`v3/programmes/${programId}/questionnaires-article/`)).data;
}
