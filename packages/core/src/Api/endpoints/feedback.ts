/*
 * Sends the user's feedback and asks whether to show the rating modal. `postFeedback` resolves
 * with the whole response, whereas the methods of `FeedbackApi` resolve with its body only.
 */
import { apiConfig } from '@kelvo/app-config/constants';

import { api } from '../clients/api';

const { feedback } = apiConfig.apiPrefix;

export const FeedbackQuery = { feedbackStatus: `${apiConfig.queryPrefix.feedback}_feedbackStatus` };

export const postFeedback = (answer: object) => api.post('v1/feedback/feedback/', answer);

export class FeedbackApi {
  static async submitFeedback({ rating, message }: { rating: number; message?: string }) {
    return (await api.post(`${feedback}/feedback/`, { rating, message })).data;
  }

  static async submitFeedbackTracker({ submission }: { submission: unknown }) {
    return (await api.post(`${feedback}/feedback-tracker/`, { submission })).data;
  }

  /**
   * The name is one segment of the path, so it is encoded: "a/b" becomes "a%2Fb".
   */
  static async getFeedbackStatus(userName: string) {
    return (await api.get<{ show_rating_modal?: boolean }>(`${feedback}/feedback-tracker/${encodeURIComponent(userName)}/`)).data;
  }
}
