/*
 * Reads the state of questionnaires and milestone modals, and sends feedback. Apart from
 * `getQuestionnaireSubmissions`, which returns the whole response, the functions unwrap it and
 * return the body. `ProgrammesQuery` and `FeedbackQuery` hold names built from a configured prefix
 * and a fixed suffix.
 */
import { apiConfig } from '@kelvo/app-config/constants';

import { api } from '../clients/api';

const { programmes, programmesV3, feedback } = apiConfig.apiPrefix;
const { queryPrefix } = apiConfig;

export const ProgrammesQuery = {
  userModals: `${queryPrefix.programmes}_userModals`,
  questionnaireStatus: `${queryPrefix.programmes}_questionnaireStatus`,
  questionnaires: `${queryPrefix.programmes}_questionnaires`,
};
export const FeedbackQuery = { feedbackStatus: `${queryPrefix.feedback}_feedbackStatus` };

/** A questionnaire that the study has released to the user, or will. */
export interface QuestionnaireArticle {
  id: number;
  title: string;
  questionnaire_slug: string;
  /** 0 to 1, sometimes as a text. */
  progress: number | string | null;
  active: boolean;
}

/**
 * The id may still be undefined when this is called. That, like an id of 0, rejects the promise
 * before a request is made, so "undefined" never ends up in the path.
 */
export async function getQuestionnaires(programId?: number): Promise<QuestionnaireArticle[]> {
  if (!programId) {
    throw new Error('ProgramId is not defined');
  }
  return (await api.get<QuestionnaireArticle[]>(`v3/programmes/${programId}/questionnaires-article/`)).data;
}

export class ProgrammesApi {
  static async getQuestionnaireStatus(programId: number) {
    return (await api.get<{ t0Completed: boolean; displayT0Date: string | null }>(`${programmes}/${programId}/terminator-status/`)).data;
  }

  /** A present, non-empty entry means that the milestone modal is due. */
  static async userModals() {
    return (await api.get<Record<string, unknown>>(`${programmesV3}/user-modal/`)).data;
  }

  /**
   * Posts to the path that `userModals` reads. The parameter is in snake case because the
   * shorthand makes its name the field name in the body.
   */
  static async submitUserModals(modal_title: string) {
    return (await api.post(`${programmesV3}/user-modal/`, { modal_title })).data;
  }
}

export class FeedbackApi {
  static async submitFeedback({ rating, message }: { rating: number; message: string }) {
    return (await api.post(`${feedback}/feedback/`, { rating, message })).data;
  }

  /**
   * `submission` is passed on as it is, wrapped in an object under its own name.
   */
  static async submitFeedbackTracker({ submission }: { submission: unknown }) {
    return (await api.post(`${feedback}/feedback-tracker/`, { submission })).data;
  }

  /**
   * The encoding keeps a user name with a slash or question mark within its own path segment.
   * `show_rating_modal` may be missing from the answer, so callers must handle undefined.
   */
  static async getFeedbackStatus(userName: string) {
    return (await api.get<{ show_rating_modal?: boolean }>(`${feedback}/feedback-tracker/${encodeURIComponent(userName)}/`)).data;
  }
}

/** All that the user has answered. */
export const getQuestionnaireSubmissions = () =>
  api.get<{ slug: string; answers: { question: string; value: unknown }[] }[]>('v2/questionnaires/submissions/');
