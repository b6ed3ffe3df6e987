import { type ArticleChapter, type ProgramArticle, type TakeawayChapter } from '../articleRecord';

export type Chapter = ArticleChapter | TakeawayChapter;

/** The article that a page shows. Until it is loaded, it only has the properties that the caller already knew. */
export type ShownArticle = Partial<ProgramArticle>;

type WithChapters = ShownArticle & Required<Pick<ProgramArticle, 'id' | 'chapters'>>;

export const isArticle = (article: ShownArticle): article is WithChapters => Boolean(article.id) && Boolean(article.chapters);

/** Whether the app renders the chapter itself. Other chapters are web pages. */
export const isChapter = (chapter: Chapter): chapter is Required<Pick<ArticleChapter, 'id' | 'title' | 'text'>> & ArticleChapter =>
  'id' in chapter && Boolean(chapter.id) && 'title' in chapter && 'text' in chapter && chapter.text !== undefined;
