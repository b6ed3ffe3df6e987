/*
 * Registers the screens of a reduced app in one stack that starts at the dashboard. Most routes
 * share the component LaterScreen and differ in their name and header options. Options given on a
 * screen override the defaults of the navigator, so Questionnaire, ChatStack and Policy, which
 * have none, use the default header settings.
 */
import { createStackNavigator } from '@react-navigation/stack';

import { useFormatMessage } from '../../Language';
import { LaterScreen } from '../../Later';
import { ScreenNames } from '../../Routes';
import { lazyScreen } from '../../SecureStart';
import { BACK_BUTTON_CONFIG, CUSTOM_TITLE_BACK_BUTTON_CONFIG, DEFAULT_STACK_CONFIG, HIDDEN_NAV_BAR_CONFIG } from '../../UI/headers';
import { DashboardScreen } from './screens/DashboardScreen';

/**
 * Created once, outside the component. A stack created during a render would be a new component
 * type each time, and its screens would lose their state.
 */
const Stack = createStackNavigator();
/**
 * The import sits inside a function, so the module is requested when lazyScreen calls it and not
 * when this stack is loaded. The function picks the one export that is needed. Like the stack, the
 * result is created once to keep its identity stable.
 */
const PolicyUpdateModalView = lazyScreen(async () => (await import('../TwoFactorAuthentication/screens')).PolicyUpdateModalView);

/** The reduced app of the study's control group: questionnaires, profile and support. */
export function ShamAppStack() {
  const formatMessage = useFormatMessage();
  // Builds the header options for a screen with a translated title and a back button. It is
  // defined inside the component because it needs formatMessage, so the titles are looked up again
  // on each render. The type defaults to White, and App Info is the one screen that passes
  // Primary.
  const titled = (id: string, defaultMessage: string, type: 'White' | 'Primary' = 'White') =>
    CUSTOM_TITLE_BACK_BUTTON_CONFIG({ type, title: formatMessage({ id, defaultMessage }) });
  // Other code reaches these screens by the names in ScreenNames, so a route that is removed here
  // can no longer be opened from within this stack.
  return (
    <Stack.Navigator screenOptions={DEFAULT_STACK_CONFIG} initialRouteName={ScreenNames.ShamAppDashboard}>
      <Stack.Screen
        name={ScreenNames.ShamAppDashboard}
        component={DashboardScreen}
        options={CUSTOM_TITLE_BACK_BUTTON_CONFIG({ type: 'White', title: 'Dashboard' })}
      />
      <Stack.Screen name={ScreenNames.PoliciesUpdateModal} component={PolicyUpdateModalView} options={HIDDEN_NAV_BAR_CONFIG} />
      <Stack.Screen name={ScreenNames.Questionnaire} component={LaterScreen} />
      <Stack.Screen name={ScreenNames.Profile} component={LaterScreen} options={titled('_common.profile', 'Profile')} />
      <Stack.Screen name={ScreenNames.ChatStack} component={LaterScreen} />
      <Stack.Screen name={ScreenNames.EditNickname} component={LaterScreen} options={titled('profile.editNickname', 'Edit nickname')} />
      <Stack.Screen name={ScreenNames.EditEmail} component={LaterScreen} options={titled('profile.editEmail', 'Edit email')} />
      <Stack.Screen
        name={ScreenNames.UpdatePassword}
        component={LaterScreen}
        options={titled('password.update.create.password', 'Update password')}
      />
      <Stack.Screen
        name={ScreenNames.PhoneNumberUpdatePermission}
        component={LaterScreen}
        options={titled('profile.change.phone.number', 'Update phone number')}
      />
      <Stack.Screen name={ScreenNames.More} component={LaterScreen} options={titled('profile.More', 'More')} />
      <Stack.Screen name={ScreenNames.AppInfo} component={LaterScreen} options={titled('profile.more.appInfo', 'App Info', 'Primary')} />
      <Stack.Screen name={ScreenNames.Policy} component={LaterScreen} />
      <Stack.Screen
        name={ScreenNames.OpenSourceLibraries}
        component={LaterScreen}
        options={titled('profile.more.openSourceLibs', 'Open Source Libraries')}
      />
      <Stack.Screen name={ScreenNames.DebugOptions} component={LaterScreen} options={HIDDEN_NAV_BAR_CONFIG} />
      <Stack.Screen name={ScreenNames.OtherLoginOptionsScreen} component={LaterScreen} options={BACK_BUTTON_CONFIG} />
      <Stack.Screen
        name={ScreenNames.NotificationPreferences}
        component={LaterScreen}
        options={titled('notifications.preferences.title', 'Notification Preferences')}
      />
    </Stack.Navigator>
  );
}
