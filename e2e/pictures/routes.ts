/** Sample parameters for the routes that need some. */
export const routeParams: Record<string, object | undefined> = {
  ArticleRecipes: { recipeListId: 1 },
  ArticleV2: { articleId: 1, article: { id: 1 } },
  Consent: { policy: '# Datenschutz' },
  DiseaseMonitoringResults: { results: 'DM1' },
  EnterPin: { email: 'mia@kelvo.example', txId: '1' },
  EnterRecoveryCode: { rstToken: '1' },
  FlareUpIntroScreen: { phase: 'flare_up' },
  FoodList: { articleId: 31 },
  FoodListFiltersV2: { articleId: 31 },
  FoodListGroups: { articleId: 31 },
  GesundheitsIDConfirmationScreen: { type: 'link' },
  GesundheitsIDLoginScreen: { type: 'link', provider: { id: '1' } },
  GesundheitsIDProviderSelectorScreen: { type: 'link' },
  InAppBrowser: { source: { html: '<h1>Kelvo</h1>' }, title: 'Kelvo' },
  IngredientDetails: { ingredient: { id: 1001 } },
  NewWeekUnlockedModal: { week: 4 },
  PoliciesUpdateModal: { updatePrivacyPolicy: true, updateTermsOfUse: true },
  Policy: { policyType: 'Privacy Policy' },
  Questionnaire: { slug: 'IBS-main' },
  RecipeDetails: { recipeId: 1 },
  RecipeFilterReminderModal: { modalType: 'showIntroToFiltersModal' },
  ShowRecoveryCodes: { code: 'AAAA-BBBB-CCCC-DDDD' },
  SymptomChecker: { programId: 5 },
  WeekCompletedModal: { week: 3 },
};

/** Routes that get no screenshot: they redirect at once, or need a record from the previous page. The value says how users get there. */
export const without: Record<string, string | undefined> = {
  TrackingDeepLinkScreen: 'opens the TrackingModal',
  FoodItemDetail: 'a row of FoodListView',
  FoodDetailV2: 'a row of FoodList',
  FoodListArticle: 'only old links: it shows that something is loading',
  SlideArticleV2: 'only old links: ArticleV2 shows the same',
};
