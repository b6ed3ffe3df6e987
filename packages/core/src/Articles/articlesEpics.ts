import { contentEpics } from './content/contentEpics';
import { foodListEpics } from './foodLists';
import { progressEpics } from './content/progressEpics';
import { suggestedArticleEpics } from './content/suggestedArticle';

export const articlesEpics = [...contentEpics, ...foodListEpics, ...progressEpics, ...suggestedArticleEpics];
