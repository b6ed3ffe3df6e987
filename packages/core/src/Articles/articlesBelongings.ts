import { type Belongings } from '../Effects';
import { type WithArticles } from './articlesSlice';

export const articlesBelongings = {
  records: {
    Article: { properties: ['progress'], onlyHere: 'progress > 0' },
    // Whole lists, because the records don't tell which labels the user has changed.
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
  // The playback positions of videos and exercises.
  keys: [/^\d+(video|audio)Time$/],
} satisfies Belongings<WithArticles>;
