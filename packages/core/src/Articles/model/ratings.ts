import { type MessageId } from '../../Language';

/** What can be rated. */
export const ContentTypes = { article: 'article', program: 'program', audio: 'audio' } as const;
export type ContentType = keyof typeof ContentTypes;

/** The number of stars. */
export enum Ratings {
  noRating,
  bad,
  poor,
  good,
  great,
  excellent,
}

interface Text {
  id: MessageId;
  defaultMessage: string;
}

const article: Text = { id: 'articles.ratingTitle', defaultMessage: 'Rate this article' };
const questions: Record<string, Text | undefined> = {
  program: { id: 'articles.ratingProgram', defaultMessage: 'How would you rate this program?' },
  audio: { id: 'articles.ratingAudio', defaultMessage: 'How would you rate this audio?' },
};

export const getRatingArticleQuestionFromType = (type?: string): Text => questions[type ?? ''] ?? article;

const none: Text = { id: 'articles.rating.noRating', defaultMessage: ' ' };
const words: Record<number, Text | undefined> = {
  [Ratings.bad]: { id: 'articles.rating.bad', defaultMessage: 'Bad' },
  [Ratings.poor]: { id: 'articles.rating.poor', defaultMessage: 'Poor' },
  [Ratings.good]: { id: 'articles.rating.good', defaultMessage: 'Good' },
  [Ratings.great]: { id: 'articles.rating.great', defaultMessage: 'Great' },
  [Ratings.excellent]: { id: 'articles.rating.excellent', defaultMessage: 'Excellent!' },
};

export const getArticleRatingDescription = (rating: number): Text => words[rating] ?? none;
