/*
 * Renders the reduced app as a single stack navigator. A fixed list pairs route names with header
 * options, `stackScreens` turns each entry into a `Screen` whose component comes from
 * `screens.ts`, and the navigator supplies the default options. The header context marks the user
 * as a member of the control group. The chat provider encloses the whole navigator, so the chat
 * context outlives moving from one screen to another.
 */
import { createStackNavigator } from '@react-navigation/stack';

import { ChatProvider } from '../../Chat';
import { useFormatMessage } from '../../Language';
import { ScreenNames as Names, TwoFactorAuthenticationScreenNames } from '../../Routes';
import { BACK_BUTTON_CONFIG, CUSTOM_TITLE_BACK_BUTTON_CONFIG, DEFAULT_STACK_CONFIG, HIDDEN_NAV_BAR_CONFIG } from '../../UI/headers';
import { milestoneRoutes } from './appRoutes';
import { backWithTitle, type StackRoute, stackScreens, titled } from './stackRoutes';

/**
 * Created once at module level: a navigator created during rendering would be a new component type
 * each time, and React would remount it and lose its navigation state.
 */
const Stack = createStackNavigator();

/**
 * An entry without `options` is shown with `DEFAULT_STACK_CONFIG` alone. The milestone modals
 * bring their options from `appRoutes.tsx`; don't list one of them here again, since a navigator
 * rejects two screens of the same name.
 */
const routes: readonly StackRoute[] = [
  { name: Names.ShamAppDashboard, options: () => CUSTOM_TITLE_BACK_BUTTON_CONFIG({ type: 'White', title: 'Dashboard' }) },
  { name: Names.PoliciesUpdateModal, options: HIDDEN_NAV_BAR_CONFIG },
  ...milestoneRoutes,
  { name: Names.Questionnaire },
  { name: Names.Profile, options: titled('White', '_common.profile', 'Profile') },
  { name: Names.ChatStack },
  { name: Names.EditNickname, options: titled('White', 'profile.editNickname', 'Edit nickname') },
  { name: Names.EditEmail, options: titled('White', 'profile.editEmail', 'Edit email') },
  { name: Names.UpdatePassword, options: titled('White', 'password.update.create.password', 'Update password') },
  { name: Names.PhoneNumberUpdatePermission, options: titled('White', 'profile.change.phone.number', 'Update phone number') },
  { name: Names.PhoneNumberUpdateEntry, options: BACK_BUTTON_CONFIG },
  { name: Names.PhoneNumberUpdateVerification, options: BACK_BUTTON_CONFIG },
  { name: Names.More, options: titled('White', 'profile.More', 'More') },
  { name: Names.AppInfo, options: titled('Primary', 'profile.more.appInfo', 'App Info') },
  { name: Names.Policy },
  { name: Names.OpenSourceLibraries, options: titled('White', 'profile.more.openSourceLibs', 'Open Source Libraries') },
  { name: Names.PrivacySettings, options: backWithTitle('profile.dataProtectionConsent', 'Datenschutz-Einwilligung') },
  { name: Names.HealthDataExport, options: backWithTitle('profile.exportData', 'Daten Exportieren') },
  { name: Names.InteroperabilityVazozExport, options: BACK_BUTTON_CONFIG },
  { name: Names.DebugOptions, options: HIDDEN_NAV_BAR_CONFIG },
  { name: Names.OtherLoginOptionsScreen, options: BACK_BUTTON_CONFIG },
  { name: TwoFactorAuthenticationScreenNames.GesundheitsIDConfirmationScreen },
  { name: TwoFactorAuthenticationScreenNames.GesundheitsIDProviderSelectorScreen },
  { name: TwoFactorAuthenticationScreenNames.GesundheitsIDLoginScreen },
  { name: Names.NotificationPreferences, options: titled('White', 'notifications.preferences.title', 'Notification Preferences') },
];

/** The reduced app of the study's control group: questionnaires, profile and support. */
export function ShamAppStack() {
  const formatMessage = useFormatMessage();
  // The start screen is named explicitly, so reordering `routes` doesn't change where the app
  // opens.
  return (
    <ChatProvider>
      <Stack.Navigator screenOptions={DEFAULT_STACK_CONFIG} initialRouteName={Names.ShamAppDashboard}>
        {stackScreens(Stack, routes, { formatMessage, userInControlGroup: true })}
      </Stack.Navigator>
    </ChatProvider>
  );
}
