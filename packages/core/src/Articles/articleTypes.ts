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

/** A whole program stands in some lists beside the articles. */
export const PROGRAM_TYPE = 'programme';

const labels: Record<string, { id: string; defaultMessage: string } | undefined> = {
  programme: { id: 'articles.program', defaultMessage: 'Program' },
  slider: { id: 'articles.tips', defaultMessage: 'Tips' },
  audio: { id: 'articles.audio', defaultMessage: 'Audio' },
  video: { id: 'articles.video', defaultMessage: 'Video' },
  food_list: { id: 'articles.foodList', defaultMessage: 'Food List' },
  questionnaire: { id: 'articles.questionnaire', defaultMessage: 'Questionnaire' },
};

/** "articles.aricle" is how the catalogues spell it. */
export const getArticleTitleFromType = (type?: string) => labels[type ?? ''] ?? { id: 'articles.aricle', defaultMessage: 'Article' };
