import { type MessageId } from '../Language';

/** The kinds of articles, as the server names them. */
export const ArticleTypes = {
  text: 'text',
  slider: 'slider',
  audio: 'audio',
  video: 'video',
  food_list: 'food_list',
  questionnaire: 'questionnaire',
} as const;
export type ArticleType = keyof typeof ArticleTypes;

/** The type of a whole program, which some lists contain beside articles. */
export const PROGRAM_TYPE = 'programme';

/** How well a food of a food list is tolerated: low, moderate and high in FODMAPs. */
export const FoodItemCategories = { GOOD: 'good', RISKY: 'risky', BAD: 'bad' } as const;
export type FoodItemCategory = (typeof FoodItemCategories)[keyof typeof FoodItemCategories];

const labels: Record<string, { id: MessageId; defaultMessage: string } | undefined> = {
  programme: { id: 'articles.program', defaultMessage: 'Program' },
  slider: { id: 'articles.tips', defaultMessage: 'Tips' },
  audio: { id: 'articles.audio', defaultMessage: 'Audio' },
  video: { id: 'articles.video', defaultMessage: 'Video' },
  food_list: { id: 'articles.foodList', defaultMessage: 'Food List' },
  questionnaire: { id: 'articles.questionnaire', defaultMessage: 'Questionnaire' },
};

/** "articles.aricle" is not a typo here: the translation files spell the id like this. */
export const getArticleTitleFromType = (type?: string) => labels[type ?? ''] ?? { id: 'articles.aricle', defaultMessage: 'Article' };
