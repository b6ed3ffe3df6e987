import { type Belongings } from '../Effects';
import { type WithArticles } from './articlesSlice';

export const articlesBelongings: Belongings<WithArticles> = {
  records: {
    Article: { properties: ['progress'], onlyHere: 'progress > 0' },
    // Whole lists, since nothing tells which labels the user has chosen.
    ArticleFoodListItem: true,
    SavedSymptom: true,
  },
  slices: {
    articles: ['foodListFiltersByArticleId', 'unsentFoodListFilters', 'unsentProgress', 'goalsAndReminderByProgramId'],
  },
  // Where films and exercises were left.
  keys: [/^\d+(video|audio)Time$/],
};
