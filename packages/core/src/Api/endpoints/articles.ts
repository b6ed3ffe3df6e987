import { apiConfig, djangoProgrammesUri } from '@kelvo/app-config/constants';

import { api } from '../clients/api';
import { type Page, type Paged, pageQuery } from './query';

const { programmes, programmesV3 } = apiConfig.apiPrefix;

/** What lists know of an article. */
export interface ArticleSummary {
  id: number;
  type: 'text' | 'slider' | 'audio' | 'video' | 'food_list' | 'questionnaire';
  /** May carry our text markup. */
  title?: string;
  image?: string | null;
  /** Seconds, or a text in one of the server's forms. */
  duration?: number | string | null;
  /** 0 to 1, sometimes as a text. */
  progress?: number | string | null;
  /** The one that an article of this kind opens. */
  questionnaire?: string | null;
}

export interface ArticleChapter {
  id: number;
  title?: string;
  /** Markdown. */
  text?: string;
  /** Where its page is. */
  url?: string;
  image?: string | null;
  recipe?: number | null;
  recipeList?: number | null;
  linkedArticle?: ArticleSummary | null;
}

/** The summary at the end of an article. Having the key makes it one, whatever stands there. */
export interface TakeawayChapter {
  takeway: unknown;
  takeaways?: string;
  url?: string;
}

export interface QuizQuestion {
  question: string;
  choices: readonly { choice: string; correct: boolean }[];
}

/** An article as its reader needs it. */
export interface ProgramArticle extends ArticleSummary {
  subtitle?: string;
  /** Markdown. */
  intro?: string;
  chapters?: readonly (ArticleChapter | TakeawayChapter)[];
  quiz?: readonly QuizQuestion[];
  video?: string;
  video_thumbnail?: string | null;
  captions?: string | null;
  audio?: string;
  /** The program week in which a food list opened. */
  required?: { unlockedWeek?: number } | null;
}

export const getArticelById = (id: number | string) => api.get<ProgramArticle>(`${programmesV3}/articles/${encodeURIComponent(id)}/`);

/** What is said while a film is at a second between these two, or at one of them. */
export interface VideoCaption {
  startTime: number;
  endTime: number;
  /** May carry our text markup. */
  text: string;
}

/** An address from the program's content: it gets the session only if it is the API's own. */
export const getVideoCaptions = (url: string) => api.get<VideoCaption[]>(url);

/** What to read next, or word that the whole program is done. */
export interface SuggestedArticle extends Partial<ArticleSummary> {
  video_thumbnail?: string | null;
  program_status?: string;
}

export const getSuggestedArticle = (programId: number | string) =>
  api.get<SuggestedArticle>(`${programmes}/${encodeURIComponent(programId)}/suggested-article/`);
export const getSuggestedArticles = (page: Page) =>
  api.get<Paged<{ id: number }>>(`journey/suggestions/articles/${pageQuery({ ...page })}`);

export const saveQuizResult = (articleId: number | string, answers: unknown) =>
  api.post(`${programmes}/quizzes/${encodeURIComponent(articleId)}/`, { answers });

export function patchArticleProgress({
  id,
  progress,
  rating = 0,
  feedback,
}: {
  id: number | string;
  progress: number;
  rating?: number | null;
  feedback?: string;
}) {
  return api.patch(`${djangoProgrammesUri}/articles/${encodeURIComponent(id)}/?format=json`, { progress, rating, feedback });
}
