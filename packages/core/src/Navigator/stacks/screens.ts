/*
 * Maps route names to the components that show them, so that a route looks up the same component
 * in whichever stack registers it. Screens are grouped by feature: each group wraps a dynamic
 * import in `lazyScreens`, and calling the group with an export name yields a component. Those
 * components are created once, when this module loads, which keeps their identity stable between
 * renders. The chat is the exception, being imported statically. The keys of the map form the type
 * `ShownRoute`, which limits what the stacks can register.
 */
import { type ComponentType } from 'react';

import { type RouteName } from '../../Routes';
import { lazyScreens } from '../../SecureStart';
import { ChatStackStack } from './ChatStackStack';

/**
 * The import stands inside a function, so evaluating this line doesn't load the feature yet;
 * `lazyScreens` decides when to call it. A static import of the same module elsewhere would defeat
 * that. This group also supplies the `FoodList` routes, `FoodDetailV2` and `Resources`.
 */
const articles = lazyScreens(() => import('../../Articles/screens'));
/**
 * Besides the dashboard itself, the achievements and the food insights settings come from here.
 */
const dashboard = lazyScreens(() => import('../../Dashboard/screens'));
const diseaseMonitoring = lazyScreens(() => import('../../Features/DiseaseMonitoring/screens'));
/**
 * Supplies the reminders and the notification preferences, whereas `DebugNotifications` belongs to
 * `profile`.
 */
const notifications = lazyScreens(() => import('../../Notifications/screens'));
const overviews = lazyScreens(() => import('../../Overviews/screens'));
/**
 * Its `WebViewScreen` serves three routes: `FAQ`, `InAppBrowser` and `WebView`. A change to that
 * screen affects them all, though their header options differ by stack.
 */
const profile = lazyScreens(() => import('../../Profile/screens'));
/**
 * Holds all the milestone modals, so the control group's app depends on this feature too.
 */
const program = lazyScreens(() => import('../../Features/HealthProgram/screens'));
/**
 * Only the `Questionnaire` route uses this package; `DiseaseMonitoringQuestionnaire` and
 * `QuestionnaireGoals` come from their own features.
 */
const questionnaires = lazyScreens(() => import('@kelvo/questionnaire/screens'));
const recipes = lazyScreens(() => import('../../Features/PersonalizedRecipes/screens'));
/**
 * Supplies `FoodItemDetail` and `FoodListView` only. The similarly named `FoodList` and
 * `FoodDetailV2` come from `articles`.
 */
const foods = lazyScreens(() => import('../../Recipe/screens'));
/**
 * Its `DashboardScreen` shares its export name with the one in `dashboard`. They are kept apart by
 * the group that is called and by their route names, `ShamAppDashboard` and `Dashboard`.
 */
const shamApp = lazyScreens(() => import('../../Features/ShamApp/screens'));
/**
 * Covers more than signing in: changing the phone number and the policies are here too. `Policy`
 * and `Privacy` are two routes to the same `PolicyScreen`.
 */
const signIn = lazyScreens(() => import('../../Features/TwoFactorAuthentication/screens'));
/**
 * `TrackingModal` is taken from this group once, as a constant that the map reuses, so the
 * exported component and the registered one are the same object.
 */
const tracking = lazyScreens(() => import('../../Tracking/screens'));

/** Opened by the plus button. Exported for preloading, so that a user in pain doesn't have to wait. */
export const TrackingModal = tracking('TrackingModal');

/** The component of each route, the same in every stack. */
const screens = {
  Achievements: dashboard('AchievementsScreen'),
  AppInfo: profile('AppInfoScreen'),
  ArticleFeedback: articles('ArticleFeedback'),
  ArticleRecipes: articles('ArticleRecipes'),
  ArticleV2: articles('ArticleDetailsScreen'),
  ChatStack: ChatStackStack,
  Dashboard: dashboard('DashboardScreen'),
  DebugNotifications: profile('DebugNotificationsScreen'),
  DebugOptions: profile('DebugOptionsScreen'),
  DiseaseMonitoringIntro: diseaseMonitoring('DiseaseMonitoringIntroScreen'),
  DiseaseMonitoringQuestionnaire: diseaseMonitoring('DiseaseMonitoringQuestionnaireScreen'),
  DiseaseMonitoringResults: diseaseMonitoring('DiseaseMonitoringResultsScreen'),
  EditEmail: profile('EditEmailScreen'),
  EditNickname: profile('EditNicknameScreen'),
  FAQ: profile('WebViewScreen'),
  FavoriteList: recipes('FavoriteListScreen'),
  FilterModal: recipes('FilterModal'),
  FlareUpIntroScreen: diseaseMonitoring('FlareUpIntroScreen'),
  FoodDetailV2: articles('FoodDetailScreenV2'),
  FoodInsightsSettingsModal: dashboard('FoodInsightsSettings'),
  FoodItemDetail: foods('FoodItemDetailScreen'),
  FoodList: articles('FoodListV2Screen'),
  FoodListArticle: articles('FoodListArticleScreen'),
  FoodListFiltersV2: articles('FoodListFiltersV2Screen'),
  FoodListGroups: articles('FoodListGroupsScreen'),
  FoodListView: foods('FoodListView'),
  GesundheitsIDConfirmationScreen: signIn('GesundheitsIDConfirmationScreen'),
  GesundheitsIDLoginScreen: signIn('GesundheitsIDLoginScreen'),
  GesundheitsIDProviderSelectorScreen: signIn('GesundheitsIDProviderSelectorScreen'),
  GoalsCongratulations: program('GoalsCongratulationsScreen'),
  GoalSettingIntro: program('GoalSettingIntroScreen'),
  GoalsSummary: program('GoalsSummaryScreen'),
  HealthDataExport: profile('HealthDataExport'),
  InAppBrowser: profile('WebViewScreen'),
  IngredientDetails: recipes('IngredientDetailsScreen'),
  InteroperabilityVazozExport: profile('InteroperabilityVazozExport'),
  More: profile('MoreScreen'),
  NewWeekUnlockedModal: program('NewWeekUnlockedModal'),
  NotificationPreferences: notifications('NotificationPreferencesScreen'),
  OpenSourceLibraries: profile('OpenSourceLibrariesScreen'),
  OtherLoginOptionsScreen: signIn('OtherLoginOptionsScreen'),
  Phase0CompletedModal: program('Phase0CompletedModal'),
  PhoneNumberUpdateEntry: signIn('PhoneNumberEntryScreen'),
  PhoneNumberUpdatePermission: signIn('PhoneNumberPermissionScreen'),
  PhoneNumberUpdateVerification: signIn('PhoneNumberVerificationScreen'),
  PickGoals: program('PickGoalsScreen'),
  PoliciesUpdateModal: signIn('PolicyUpdateModalView'),
  Policy: signIn('PolicyScreen'),
  PreQuestionnaireRecipeModal: recipes('PreQuestionnaireRecipeModal'),
  Privacy: signIn('PolicyScreen'),
  PrivacySettings: profile('PrivacySettingScreen'),
  Profile: profile('Profile'),
  ProgramCompletionModal: program('ProgramCompletionModal'),
  ProgramV2: program('ProgramTabScreen'),
  ProgressionReminderModal: program('ProgressionReminderModal'),
  Questionnaire: questionnaires('AppQuestionnaireScreen'),
  QuestionnaireGoals: program('QuestionnaireGoalsScreen'),
  QuestionnaireT0CompletedModal: program('QuestionnaireT0CompletedModal'),
  QuestionnaireUnlockedModal: program('QuestionnaireUnlockedModal'),
  RecipeDetails: recipes('RecipeDetailsScreen'),
  RecipeFilterReminderModal: recipes('RecipeFilterReminderModal'),
  RecipeFilters: recipes('RecipeFiltersScreen'),
  RecipeList: recipes('RecipeListScreen'),
  ReminderDetails: notifications('ReminderDetailScreen'),
  RemindersList: notifications('RemindersListScreen'),
  Resources: articles('ResourcesScreen'),
  SetGoalReminder: program('SetGoalReminderScreen'),
  ShamAppDashboard: shamApp('DashboardScreen'),
  SlideArticleV2: articles('SlideArticleScreenV2'),
  SymptomChecker: program('SymptomCheckerScreen'),
  SymptomCheckerIntroModal: program('SymptomCheckerIntroModal'),
  SymptomRecommendations: program('SymptomRecommendations'),
  TherapyReportInformation: profile('TherapyReportInformationScreen'),
  TrackingDeepLinkScreen: tracking('TrackingDeepLinkScreen'),
  TrackingModal,
  TrackingOverviews: overviews('TrackingOverviews'),
  TwelveWeeksOverModal: program('TwelveWeeksOverModal'),
  UpdatePassword: profile('UpdatePasswordScreen'),
  WebView: profile('WebViewScreen'),
  WeekCompletedModal: program('WeekCompletedModal'),
} satisfies Partial<Record<RouteName, ComponentType>>;

/** A route that a stack can register. */
export type ShownRoute = keyof typeof screens;

/**
 * The parameter type rules out a missing entry, so no fallback is needed. The map is declared with
 * `satisfies`, which checks its keys against `RouteName` but keeps the exact key set; a plain type
 * annotation would widen `ShownRoute` to names without a component.
 */
export const screenOf = (name: ShownRoute): ComponentType => screens[name];
