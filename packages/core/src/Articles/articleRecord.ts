import { type TakeawayChapter } from '../Api';

export type { ArticleChapter, ArticleSummary, ProgramArticle, QuizQuestion, TakeawayChapter } from '../Api';

export const isTakeway = (chapter: object): chapter is TakeawayChapter => 'takeway' in chapter;
