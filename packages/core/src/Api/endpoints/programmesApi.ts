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

export class ProgrammesApi {
  static async getQuestionnaireStatus(programId: number) {
    return (await api.get<{ t0Completed: boolean; displayT0Date: string | null }>(`${programmes}/${programId}/terminator-status/`)).data;
  }

  /** A present, non-empty entry means that the milestone modal is due. */
  static async userModals() {
    return (await api.get<Record<string, unknown>>(`${programmesV3}/user-modal/`)).data;
  }

  static async submitUserModals(modal_title: string) {
    return (await api.post<unknown>(`${programmesV3}/user-modal/`, { modal_title })).data;
  }
}

export class FeedbackApi {
  static async submitFeedback({ rating, message }: { rating: number; message: string }) {
    return (await api.post<unknown>(`${feedback}/feedback/`, { rating, message })).data;
  }

  static async submitFeedbackTracker({ submission }: { submission: unknown }) {
    return (await api.post<unknown>(`${feedback}/feedback-tracker/`, { submission })).data;
  }

  static async getFeedbackStatus(userName: string) {
    return (await api.get<{ show_rating_modal?: boolean }>(`${feedback}/feedback-tracker/${encodeURIComponent(userName)}/`)).data;
  }
}
