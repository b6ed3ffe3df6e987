import { getTheme } from '@kelvo/theme';
import { type StackNavigationOptions } from '@react-navigation/stack';
import { type ComponentType } from 'react';

import { type FormatMessage, type MessageId } from '../../Language';
import { LaterScreen } from '../../Later';
import { PersonalizedRecipesScreenNames, ScreenNames, TwoFactorAuthenticationScreenNames } from '../../Routes';
import { lazyScreen } from '../../SecureStart';
import {
  BACK_BUTTON_CONFIG,
  CloseButton,
  CUSTOM_TITLE_BACK_BUTTON_CONFIG,
  HIDDEN_NAV_BAR_CONFIG,
  movingModal,
  movingTransparentModal,
} from '../../UI/headers';
import { ChatStackStack } from './smallStacks';

/** What a header needs to know while it is drawn. */
export interface HeaderContext {
  formatMessage: FormatMessage;
  userInControlGroup: boolean;
}

export interface AppRoute {
  name: string;
  /** Features that are still to come show one line. */
  component?: ComponentType;
  options?: StackNavigationOptions | ((context: HeaderContext) => StackNavigationOptions);
}

const titled =
  (type: 'Primary' | 'White' | 'by group', id?: MessageId, defaultMessage?: string) =>
  ({ formatMessage, userInControlGroup }: HeaderContext) =>
    CUSTOM_TITLE_BACK_BUTTON_CONFIG({
      type: type === 'by group' ? (userInControlGroup ? 'White' : 'Primary') : type,
      title: id && formatMessage({ id, defaultMessage }),
    });

const backWithTitle =
  (id: string, defaultMessage: string, further: StackNavigationOptions = {}) =>
  ({ formatMessage }: HeaderContext): StackNavigationOptions => ({
    ...BACK_BUTTON_CONFIG,
    title: formatMessage({ id, defaultMessage }),
    headerTitleStyle: { fontSize: 18, fontFamily: getTheme().typography.medium },
    ...further,
  });

const trackingScreens = () => import('../../Tracking/screens');
/** Behind the plus button: who is in pain should not wait for it. */
export const TrackingModal = lazyScreen(async () => (await trackingScreens()).TrackingModal);
const consentScreens = () => import('../../Features/TwoFactorAuthentication/screens');
const PolicyUpdateModalView = lazyScreen(async () => (await consentScreens()).PolicyUpdateModalView);
const PolicyScreen = lazyScreen(async () => (await consentScreens()).PolicyScreen);

const noSwipe: StackNavigationOptions = { gestureEnabled: false };
const Names = ScreenNames;

/** Everything that opens above the tabs, in the order of registration. */
export const appRoutes: readonly AppRoute[] = [
  { name: Names.ChatStack, component: ChatStackStack },
  { name: Names.TrackingModal, component: TrackingModal, options: movingModal },
  { name: Names.TrackingDeepLinkScreen, component: lazyScreen(async () => (await trackingScreens()).TrackingDeepLinkScreen) },
  { name: PersonalizedRecipesScreenNames.RecipeFilters, options: movingModal },
  { name: Names.FilterModal, options: movingTransparentModal },
  { name: Names.RecipeFilterReminderModal, options: movingTransparentModal },
  { name: Names.PreQuestionnaireRecipeModal, options: movingTransparentModal },
  { name: Names.ArticleFeedback, options: HIDDEN_NAV_BAR_CONFIG },
  { name: Names.ArticleRecipes, options: HIDDEN_NAV_BAR_CONFIG },
  { name: PersonalizedRecipesScreenNames.RecipeDetails, options: HIDDEN_NAV_BAR_CONFIG },
  {
    name: Names.InAppBrowser,
    options: (context) => ({ ...titled('Primary')(context), ...movingModal }),
  },
  { name: Names.ArticleV2 },
  { name: Names.Resources, options: titled('White', 'programs.toolkit.2.0.library', 'Bibliothek') },
  { name: Names.FoodListGroups, options: HIDDEN_NAV_BAR_CONFIG },
  { name: Names.FoodList, options: HIDDEN_NAV_BAR_CONFIG },
  { name: Names.FoodListFiltersV2, options: HIDDEN_NAV_BAR_CONFIG },
  { name: Names.FoodDetailV2, options: HIDDEN_NAV_BAR_CONFIG },
  { name: Names.Phase0CompletedModal, options: movingTransparentModal },
  { name: Names.QuestionnaireT0CompletedModal, options: movingTransparentModal },
  { name: Names.NewWeekUnlockedModal, options: movingTransparentModal },
  { name: Names.ProgressionReminderModal, options: movingTransparentModal },
  { name: Names.WeekCompletedModal, options: movingTransparentModal },
  { name: Names.QuestionnaireUnlockedModal, options: movingTransparentModal },
  { name: Names.TwelveWeeksOverModal, options: movingTransparentModal },
  { name: Names.ProgramCompletionModal, options: movingTransparentModal },
  { name: Names.GoalSettingIntro, options: titled('White') },
  { name: Names.QuestionnaireGoals, options: titled('White') },
  { name: Names.PickGoals, options: HIDDEN_NAV_BAR_CONFIG },
  { name: Names.SetGoalReminder, options: HIDDEN_NAV_BAR_CONFIG },
  { name: Names.GoalsSummary, options: HIDDEN_NAV_BAR_CONFIG },
  { name: Names.GoalsCongratulations, options: HIDDEN_NAV_BAR_CONFIG },
  { name: Names.SymptomChecker, options: titled('White', 'programs.toolkit.2.0.symptom.check', 'Symptom Check') },
  { name: Names.SymptomCheckerIntroModal, options: movingTransparentModal },
  {
    name: Names.SymptomRecommendations,
    options: backWithTitle('articles.program.riskChecker.suggestedTitle', 'Suggested content', { headerRight: () => <CloseButton /> }),
  },
  { name: Names.Questionnaire },
  { name: Names.DiseaseMonitoringIntro, options: noSwipe },
  { name: Names.DiseaseMonitoringQuestionnaire, options: noSwipe },
  { name: Names.DiseaseMonitoringResults },
  { name: Names.FlareUpIntroScreen, options: noSwipe },
  { name: Names.PoliciesUpdateModal, component: PolicyUpdateModalView, options: HIDDEN_NAV_BAR_CONFIG },
  { name: Names.Privacy, component: PolicyScreen },
  { name: Names.Policy, options: movingModal },
  { name: Names.Profile, options: titled('by group', '_common.profile', 'Profile') },
  { name: Names.More, options: titled('by group', 'profile.More', 'More') },
  { name: Names.EditNickname, options: titled('by group', 'profile.editNickname', 'Edit nickname') },
  { name: Names.EditEmail, options: titled('by group', 'profile.editEmail', 'Edit email') },
  { name: Names.OpenSourceLibraries, options: titled('by group', 'profile.more.openSourceLibs', 'Open Source Libraries') },
  { name: Names.UpdatePassword, options: titled('White') },
  { name: Names.PhoneNumberUpdatePermission, options: BACK_BUTTON_CONFIG },
  { name: Names.PhoneNumberUpdateEntry, options: BACK_BUTTON_CONFIG },
  { name: Names.PhoneNumberUpdateVerification, options: BACK_BUTTON_CONFIG },
  { name: Names.PrivacySettings, options: backWithTitle('profile.dataProtectionConsent', 'Datenschutz Einwilligung') },
  { name: Names.HealthDataExport, options: backWithTitle('profile.exportData', 'Daten Exportieren') },
  { name: Names.InteroperabilityVazozExport, options: BACK_BUTTON_CONFIG },
  { name: Names.TherapyReportInformation, options: titled('Primary') },
  { name: Names.AppInfo, options: titled('Primary', 'profile.more.appInfo', 'App Info') },
  { name: Names.DebugOptions, options: { ...BACK_BUTTON_CONFIG, title: 'Debug' } },
  { name: Names.DebugNotifications, options: backWithTitle('profile.debugNotifications', 'Debug Notifications') },
  { name: Names.OtherLoginOptionsScreen, options: BACK_BUTTON_CONFIG },
  { name: TwoFactorAuthenticationScreenNames.GesundheitsIDLoginScreen },
  { name: TwoFactorAuthenticationScreenNames.GesundheitsIDProviderSelectorScreen },
  { name: TwoFactorAuthenticationScreenNames.GesundheitsIDConfirmationScreen },
  { name: Names.NotificationPreferences, options: titled('White', 'notifications.preferences.title', 'Notification Preferences') },
  { name: Names.RemindersList, options: titled('Primary', 'profile.reminders', 'Reminders') },
  { name: Names.ReminderDetails, options: { headerShown: true } },
  { name: Names.Achievements, options: titled('Primary', 'profile.achievements', 'Achievements') },
  { name: Names.FoodInsightsSettingsModal, options: movingModal },
];

export const screenOf = ({ component = LaterScreen }: AppRoute): ComponentType => component;

export const optionsOf = ({ options }: AppRoute, context: HeaderContext): StackNavigationOptions | undefined =>
  typeof options === 'function' ? options(context) : options;
