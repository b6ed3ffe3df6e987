import { contentEpics } from './contentEpics';
import { foodListEpics } from './foodListEpics';
import { progressEpics } from './progressEpics';
import { suggestedArticleEpics } from './suggestedArticle';

export const articlesEpics = [...contentEpics, ...foodListEpics, ...progressEpics, ...suggestedArticleEpics];
