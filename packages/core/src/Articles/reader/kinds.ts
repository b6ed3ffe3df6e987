import { type ArticleChapter, type ProgramArticle, type TakeawayChapter } from '../articleRecord';

export type Chapter = ArticleChapter | TakeawayChapter;

/** What a page needs of the article. Until it is loaded, only what the caller knew is there. */
export type ShownArticle = Partial<ProgramArticle>;

type WithChapters = ShownArticle & Required<Pick<ProgramArticle, 'id' | 'chapters'>>;

export const isArticle = (article: ShownArticle): article is WithChapters => Boolean(article.id) && Boolean(article.chapters);

/** Chapters that the app draws itself; the others are web pages. */
export const isChapter = (chapter: Chapter): chapter is Required<Pick<ArticleChapter, 'id' | 'title' | 'text'>> & ArticleChapter =>
  'id' in chapter && Boolean(chapter.id) && 'title' in chapter && 'text' in chapter && chapter.text !== undefined;
