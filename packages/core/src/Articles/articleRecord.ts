import { type ArticleType } from './articleTypes';
import { type Progress } from './model/progress';

/** What lists know of an article. */
export interface ArticleSummary {
  id: number;
  type: ArticleType;
  /** May carry our text markup. */
  title?: string;
  image?: string | null;
  /** Seconds, or a text in one of the server's forms. */
  duration?: number | string | null;
  progress?: Progress;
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

/** An article as the server sends it to its reader. */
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

export const isTakeway = (chapter: object): chapter is TakeawayChapter => 'takeway' in chapter;
