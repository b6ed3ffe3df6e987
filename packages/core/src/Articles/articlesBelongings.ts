import { type Belongings } from '../Effects';
import { type WithArticles } from './articlesSlice';

export const articlesBelongings = {
  records: {
    Article: { properties: ['progress'], onlyHere: 'progress > 0' },
    // Whole lists, since nothing tells which labels the user has chosen.
    ArticleFoodListItem: true,
    SavedSymptom: true,
  },
  slices: {
    articles: {
      fetchedProgramsTimestamp: false,
      fetchedModulesTimestamp: false,
      fetchedGoalsTimestamp: false,
      fetchedArticleRecipeListTimestamp: false,
      foodListFiltersByArticleId: true,
      unsentFoodListFilters: true,
      unsentProgress: true,
      goalsAndReminderByProgramId: true,
      isPreviewMode: false,
      isUserEligibleToSeeArticlesV2: false,
    },
  },
  // Where films and exercises were left.
  keys: [/^\d+(video|audio)Time$/],
} satisfies Belongings<WithArticles>;
