/*
 * Decides how the screens above the tabs are presented, and derives two route lists from that one
 * table. The table's type demands an entry for each `ShownRoute`, so a screen added to
 * `screens.ts` doesn't compile until it gets options here or an explicit `null`. An empty object
 * registers the screen with the navigator's defaults, while `null` keeps it out of `appRoutes`.
 * Both lists are built when the module loads, which is why they follow the table.
 */
import { type StackNavigationOptions } from '@react-navigation/stack';

import { BACK_BUTTON_CONFIG, CloseButton, HIDDEN_NAV_BAR_CONFIG, movingModal, movingTransparentModal } from '../../UI/headers';
import { type ShownRoute } from './screens';
import { backWithTitle, type StackRoute, titled } from './stackRoutes';

/**
 * For screens that must not be left by a swipe.
 */
const noSwipe: StackNavigationOptions = { gestureEnabled: false };

/** The navigation options of each screen above the tabs, in the order of registration. */
const options: Record<ShownRoute, StackRoute['options'] | null> = {
  ChatStack: {},
  TrackingModal: movingModal,
  TrackingDeepLinkScreen: {},
  RecipeFilters: movingModal,
  FilterModal: movingTransparentModal,
  RecipeFilterReminderModal: movingTransparentModal,
  PreQuestionnaireRecipeModal: movingTransparentModal,
  ArticleFeedback: HIDDEN_NAV_BAR_CONFIG,
  ArticleRecipes: HIDDEN_NAV_BAR_CONFIG,
  RecipeDetails: HIDDEN_NAV_BAR_CONFIG,
  FoodListView: {},
  FoodItemDetail: {},
  IngredientDetails: titled('Primary', 'recipe.detailScreen.ingredients', 'Ingredients'),
  // The modal's options are spread last, so they win wherever both objects set the same key. No
  // message id is passed to `titled`, so the title stays undefined.
  InAppBrowser: (context) => ({ ...titled('Primary')(context), ...movingModal }),
  ArticleV2: {},
  SlideArticleV2: {},
  Resources: titled('White', 'programs.toolkit.2.0.library', 'Bibliothek'),
  FoodListGroups: HIDDEN_NAV_BAR_CONFIG,
  FoodList: HIDDEN_NAV_BAR_CONFIG,
  FoodListFiltersV2: HIDDEN_NAV_BAR_CONFIG,
  FoodDetailV2: HIDDEN_NAV_BAR_CONFIG,
  FoodListArticle: HIDDEN_NAV_BAR_CONFIG,
  Phase0CompletedModal: movingTransparentModal,
  QuestionnaireT0CompletedModal: movingTransparentModal,
  NewWeekUnlockedModal: movingTransparentModal,
  ProgressionReminderModal: movingTransparentModal,
  WeekCompletedModal: movingTransparentModal,
  QuestionnaireUnlockedModal: movingTransparentModal,
  TwelveWeeksOverModal: movingTransparentModal,
  ProgramCompletionModal: movingTransparentModal,
  GoalSettingIntro: titled('White'),
  QuestionnaireGoals: titled('White'),
  PickGoals: HIDDEN_NAV_BAR_CONFIG,
  SetGoalReminder: HIDDEN_NAV_BAR_CONFIG,
  GoalsSummary: HIDDEN_NAV_BAR_CONFIG,
  GoalsCongratulations: HIDDEN_NAV_BAR_CONFIG,
  SymptomChecker: titled('White', 'programs.toolkit.2.0.symptom.check', 'Symptom Check'),
  SymptomCheckerIntroModal: movingTransparentModal,
  SymptomRecommendations: backWithTitle('articles.program.riskChecker.suggestedTitle', 'Suggested content', {
    // Reaches `backWithTitle` as its `further` argument, which is spread last and so adds to the
    // back button's options or overrides them.
    headerRight: () => <CloseButton />,
  }),
  Questionnaire: {},
  DiseaseMonitoringIntro: noSwipe,
  DiseaseMonitoringQuestionnaire: noSwipe,
  // The swipe depends on how the screen was opened: with `noClose: true` it is disabled, while
  // without params `!undefined` gives `true` and it stays enabled.
  DiseaseMonitoringResults: ({ params }) => ({ gestureEnabled: !params?.noClose }),
  FlareUpIntroScreen: noSwipe,
  PoliciesUpdateModal: HIDDEN_NAV_BAR_CONFIG,
  Privacy: {},
  Policy: movingModal,
  Profile: titled('by group', '_common.profile', 'Profile'),
  More: titled('by group', 'profile.More', 'More'),
  EditNickname: titled('by group', 'profile.editNickname', 'Edit nickname'),
  EditEmail: titled('by group', 'profile.editEmail', 'Edit email'),
  OpenSourceLibraries: titled('by group', 'profile.more.openSourceLibs', 'Open Source Libraries'),
  UpdatePassword: titled('White'),
  PhoneNumberUpdatePermission: BACK_BUTTON_CONFIG,
  PhoneNumberUpdateEntry: BACK_BUTTON_CONFIG,
  PhoneNumberUpdateVerification: BACK_BUTTON_CONFIG,
  PrivacySettings: backWithTitle('profile.dataProtectionConsent', 'Datenschutz-Einwilligung'),
  HealthDataExport: backWithTitle('profile.exportData', 'Daten Exportieren'),
  InteroperabilityVazozExport: BACK_BUTTON_CONFIG,
  TherapyReportInformation: titled('Primary'),
  AppInfo: titled('Primary', 'profile.more.appInfo', 'App Info'),
  DebugOptions: { ...BACK_BUTTON_CONFIG, title: 'Debug' },
  DebugNotifications: backWithTitle('profile.debugNotifications', 'Debug Notifications'),
  OtherLoginOptionsScreen: BACK_BUTTON_CONFIG,
  GesundheitsIDLoginScreen: {},
  GesundheitsIDProviderSelectorScreen: {},
  GesundheitsIDConfirmationScreen: {},
  NotificationPreferences: titled('White', 'notifications.preferences.title', 'Notification Preferences'),
  RemindersList: titled('Primary', 'profile.reminders', 'Reminders'),
  ReminderDetails: { headerShown: true },
  Achievements: titled('Primary', 'profile.achievements', 'Achievements'),
  FoodInsightsSettingsModal: movingModal,

  // Registered in other stacks only.
  Dashboard: null,
  FAQ: null,
  FavoriteList: null,
  ProgramV2: null,
  RecipeList: null,
  ShamAppDashboard: null,
  TrackingOverviews: null,
  WebView: null,
};

/**
 * Turns the table's `null` into `undefined`, since `StackRoute` has no `null` options. The names
 * in `milestoneRoutes` must therefore have real entries: one marked `null` would still be
 * registered there, with default options.
 */
const routeOf = (name: ShownRoute): StackRoute => ({ name, options: options[name] ?? undefined });

/** The modals for the program's milestones, which the full app and the control group's app share. */
export const milestoneRoutes = (
  [
    'Phase0CompletedModal',
    'QuestionnaireT0CompletedModal',
    'NewWeekUnlockedModal',
    'ProgressionReminderModal',
    'WeekCompletedModal',
    'QuestionnaireUnlockedModal',
    'TwelveWeeksOverModal',
    'ProgramCompletionModal',
  ] as const
).map(routeOf);

/**
 * `Object.keys` returns these names in the order they are written, so the table's order is the
 * order of registration. The filter must run before `routeOf`, which no longer tells `null` from
 * absent options. For example, `ChatStack` with `{}` is kept, and `Dashboard` with `null` is
 * dropped. The milestone modals are in this list as well, so a stack that uses it must not add
 * `milestoneRoutes`.
 */
export const appRoutes = (Object.keys(options) as ShownRoute[]).filter((name) => options[name] !== null).map(routeOf);
