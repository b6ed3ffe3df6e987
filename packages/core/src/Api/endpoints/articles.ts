import { apiConfig, djangoProgrammesUri } from '@kelvo/app-config/constants';

import { api } from '../clients/api';
import { type Page, type Paged, pageQuery } from './query';

const { programmes, programmesV3 } = apiConfig.apiPrefix;

/** The fields of an article that lists contain. */
export interface ArticleSummary {
  id: number;
  type: 'text' | 'slider' | 'audio' | 'video' | 'food_list' | 'questionnaire';
  /** May carry our text markup. */
  title?: string;
  image?: string | null;
  /** Seconds, or a string in one of the server's formats. */
  duration?: number | string | null;
  /** 0 to 1, sometimes as a string. */
  progress?: number | string | null;
  /** The slug of the questionnaire that an article of type "questionnaire" opens. */
  questionnaire?: string | null;
}

export interface ArticleChapter {
  id: number;
  title?: string;
  /** Markdown. */
  text?: string;
  /** The address of the chapter's web page. */
  url?: string;
  image?: string | null;
  recipe?: number | null;
  recipeList?: number | null;
  linkedArticle?: ArticleSummary | null;
}

/** The summary at the end of an article. A chapter is one if it has the key `takeway`, whatever its value. */
export interface TakeawayChapter {
  takeway: unknown;
  takeaways?: string;
  url?: string;
}

export interface QuizQuestion {
  question: string;
  choices: readonly { choice: string; correct: boolean }[];
}

/** An article with all that is needed to read it. */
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
  /** `unlockedWeek` is the program week in which a food list was unlocked. */
  required?: { unlockedWeek?: number } | null;
}

export const getArticelById = (id: number | string) => api.get<ProgramArticle>(`${programmesV3}/articles/${encodeURIComponent(id)}/`);

/** A caption of a video, shown from `startTime` to `endTime` (in seconds, both inclusive). */
export interface VideoCaption {
  startTime: number;
  endTime: number;
  /** May carry our text markup. */
  text: string;
}

/** The URL comes from the program's content. The session's token is sent only if the URL belongs to our API. */
export const getVideoCaptions = (url: string) => api.get<VideoCaption[]>(url);

/** The article to read next. When the whole program is completed, `program_status` is present instead. */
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
