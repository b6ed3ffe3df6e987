import { type ComponentType } from 'react';

import { type RouteName } from '../../Routes';
import { lazyScreens } from '../../SecureStart';
import { ChatStackStack } from './ChatStackStack';

const articles = lazyScreens(() => import('../../Articles/screens'));
const dashboard = lazyScreens(() => import('../../Dashboard/screens'));
const diseaseMonitoring = lazyScreens(() => import('../../Features/DiseaseMonitoring/screens'));
const notifications = lazyScreens(() => import('../../Notifications/screens'));
const overviews = lazyScreens(() => import('../../Overviews/screens'));
const profile = lazyScreens(() => import('../../Profile/screens'));
const program = lazyScreens(() => import('../../Features/HealthProgram/screens'));
const questionnaires = lazyScreens(() => import('@kelvo/questionnaire/screens'));
const recipes = lazyScreens(() => import('../../Features/PersonalizedRecipes/screens'));
const foods = lazyScreens(() => import('../../Recipe/screens'));
const shamApp = lazyScreens(() => import('../../Features/ShamApp/screens'));
const signIn = lazyScreens(() => import('../../Features/TwoFactorAuthentication/screens'));
const tracking = lazyScreens(() => import('../../Tracking/screens'));

/** Behind the plus button: who is in pain should not wait for it. */
export const TrackingModal = tracking('TrackingModal');

/** What a route shows, in whichever stack it stands: a line for each. */
const screens = {
  Achievements: dashboard('AchievementsScreen'),
  AppInfo: profile('AppInfoScreen'),
  ArticleFeedback: articles('ArticleFeedback'),
  ArticleRecipes: articles('ArticleRecipes'),
  ArticleV2: articles('ArticleDetailsScreen'),
  ChatStack: ChatStackStack,
  DiseaseMonitoringIntro: diseaseMonitoring('DiseaseMonitoringIntroScreen'),
  DiseaseMonitoringQuestionnaire: diseaseMonitoring('DiseaseMonitoringQuestionnaireScreen'),
  DiseaseMonitoringResults: diseaseMonitoring('DiseaseMonitoringResultsScreen'),
  FlareUpIntroScreen: diseaseMonitoring('FlareUpIntroScreen'),
  DebugNotifications: profile('DebugNotificationsScreen'),
  DebugOptions: profile('DebugOptionsScreen'),
  EditEmail: profile('EditEmailScreen'),
  EditNickname: profile('EditNicknameScreen'),
  FAQ: profile('WebViewScreen'),
  Dashboard: dashboard('DashboardScreen'),
  FoodDetailV2: articles('FoodDetailScreenV2'),
  FoodInsightsSettingsModal: dashboard('FoodInsightsSettings'),
  FoodItemDetail: foods('FoodItemDetailScreen'),
  FoodList: articles('FoodListV2Screen'),
  FoodListArticle: articles('FoodListArticleScreen'),
  FoodListFiltersV2: articles('FoodListFiltersV2Screen'),
  FoodListGroups: articles('FoodListGroupsScreen'),
  FoodListView: foods('FoodListView'),
  FavoriteList: recipes('FavoriteListScreen'),
  FilterModal: recipes('FilterModal'),
  GesundheitsIDConfirmationScreen: signIn('GesundheitsIDConfirmationScreen'),
  GesundheitsIDLoginScreen: signIn('GesundheitsIDLoginScreen'),
  GesundheitsIDProviderSelectorScreen: signIn('GesundheitsIDProviderSelectorScreen'),
  HealthDataExport: profile('HealthDataExport'),
  InteroperabilityVazozExport: profile('InteroperabilityVazozExport'),
  InAppBrowser: profile('WebViewScreen'),
  IngredientDetails: recipes('IngredientDetailsScreen'),
  GoalsCongratulations: program('GoalsCongratulationsScreen'),
  GoalSettingIntro: program('GoalSettingIntroScreen'),
  GoalsSummary: program('GoalsSummaryScreen'),
  More: profile('MoreScreen'),
  NotificationPreferences: notifications('NotificationPreferencesScreen'),
  OpenSourceLibraries: profile('OpenSourceLibrariesScreen'),
  OtherLoginOptionsScreen: signIn('OtherLoginOptionsScreen'),
  PhoneNumberUpdateEntry: signIn('PhoneNumberEntryScreen'),
  PhoneNumberUpdatePermission: signIn('PhoneNumberPermissionScreen'),
  PhoneNumberUpdateVerification: signIn('PhoneNumberVerificationScreen'),
  PickGoals: program('PickGoalsScreen'),
  Questionnaire: questionnaires('AppQuestionnaireScreen'),
  QuestionnaireGoals: program('QuestionnaireGoalsScreen'),
  PoliciesUpdateModal: signIn('PolicyUpdateModalView'),
  Policy: signIn('PolicyScreen'),
  PreQuestionnaireRecipeModal: recipes('PreQuestionnaireRecipeModal'),
  Privacy: signIn('PolicyScreen'),
  PrivacySettings: profile('PrivacySettingScreen'),
  Profile: profile('Profile'),
  NewWeekUnlockedModal: program('NewWeekUnlockedModal'),
  Phase0CompletedModal: program('Phase0CompletedModal'),
  ProgramCompletionModal: program('ProgramCompletionModal'),
  ProgressionReminderModal: program('ProgressionReminderModal'),
  QuestionnaireT0CompletedModal: program('QuestionnaireT0CompletedModal'),
  QuestionnaireUnlockedModal: program('QuestionnaireUnlockedModal'),
  TwelveWeeksOverModal: program('TwelveWeeksOverModal'),
  WeekCompletedModal: program('WeekCompletedModal'),
  ProgramV2: program('ProgramTabScreen'),
  ReminderDetails: notifications('ReminderDetailScreen'),
  RemindersList: notifications('RemindersListScreen'),
  RemindersListScreen: notifications('RemindersListScreen'),
  Resources: articles('ResourcesScreen'),
  RecipeDetails: recipes('RecipeDetailsScreen'),
  RecipeFilterReminderModal: recipes('RecipeFilterReminderModal'),
  RecipeFilters: recipes('RecipeFiltersScreen'),
  RecipeList: recipes('RecipeListScreen'),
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
  UpdatePassword: profile('UpdatePasswordScreen'),
  WebView: profile('WebViewScreen'),
} satisfies Partial<Record<RouteName, ComponentType>>;

/** A route that a stack can register. */
export type ShownRoute = keyof typeof screens;

export const screenOf = (name: ShownRoute): ComponentType => screens[name];
