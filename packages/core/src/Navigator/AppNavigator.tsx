import { useAnalytics } from '@kelvo/analytics';
import { SentryUtil } from '@kelvo/app-config/crash-reporter';
import { connectBackButton } from '@kelvo/platform/backButton';
import { getTheme } from '@kelvo/theme';
import { DefaultTheme, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { useDeferredValue } from 'react';
import { StatusBar, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useUserGroups } from '../Account';
import { useAutomaticLogout } from '../Features/TwoFactorAuthentication';
import { navigationRef, ScreenNames } from '../Routes';
import { lazyScreens, LoadingScreen } from '../SecureStart';
import { fixedCard } from '../UI/headers';
import { DeleteAccountScreen } from './deletion/DeleteAccountScreen';
import { LaunchScreen } from './launch/LaunchScreen';
import { focusPages, PAGES } from './focus';
import { pauseTapsOnNewPages } from './pauseTaps';
import { useConnectionNotices } from './notices/useConnectionNotices';
import { useStorageNotices } from './notices/useStorageNotices';
import { useEventSubscriptions } from './useEventSubscriptions';

const Stack = createStackNavigator();
/** The stacks form one bundle: with separate bundles, the code they share would be fetched before the launch screen. */
const stacks = lazyScreens(() => import('./stacks'));
const AppStack = stacks('AppStack');
const PersonalizedRecipesStack = stacks('PersonalizedRecipesStack');
const ShamAppStack = stacks('ShamAppStack');
const TwoFactorAuthenticationStack = lazyScreens(() => import('../Features/TwoFactorAuthentication/screens'))(
  'TwoFactorAuthenticationStack',
);
/** Fetches the sign-in screens while the launch screen waits for the server: most starts, and every first one, lead to them. */
export const preloadSignIn = (): void => {
  TwoFactorAuthenticationStack.preload().catch(() => undefined); // fetched again when it is shown
};

/** Renders the sign-in stack in the background while the loading screen is visible, so that slow phones don't freeze. */
function SignIn() {
  const isDrawn = useDeferredValue(true, false);
  return isDrawn ? <TwoFactorAuthenticationStack /> : <LoadingScreen />;
}

const { colors, fonts } = getTheme();
const font = (fontFamily: string) => ({ fontFamily, fontWeight: 'normal' as const });
/** Makes what React Navigation renders itself, such as header titles, match the rest of the app. */
const theme = {
  ...DefaultTheme,
  colors: { ...DefaultTheme.colors, background: colors.white },
  fonts: { regular: font(fonts.regular), medium: font(fonts.medium), bold: font(fonts.semibold), heavy: font(fonts.semibold) },
};

/** The minimum height of the strip. In a browser the top inset is 0, and the strip would be invisible. */
const LEAST_STRIP = 4;

function OfflineStrip() {
  const { top } = useSafeAreaInsets();
  const { userInFlareUp } = useUserGroups();
  const { raspberryRed, carrotRed } = getTheme().colors;
  const backgroundColor = userInFlareUp ? raspberryRed : carrotRed;
  return (
    <>
      <StatusBar animated backgroundColor={backgroundColor} barStyle="dark-content" />
      <View testID="offline_strip" style={{ height: Math.max(top, LEAST_STRIP), backgroundColor }} />
    </>
  );
}

function containerReady() {
  SentryUtil.navigationIntegration.registerNavigationContainer(navigationRef);
  connectBackButton(navigationRef);
  focusPages();
  pauseTapsOnNewPages();
}

export function AppNavigator() {
  const status = useConnectionNotices();
  const { onActivity } = useAutomaticLogout();
  const byKeyboard: object = { onKeyDownCapture: onActivity };
  const { bottom } = useSafeAreaInsets();
  useAnalytics();
  useEventSubscriptions();
  useStorageNotices();
  return (
    <View nativeID={PAGES} style={[styles.fill, { paddingBottom: bottom }]}>
      <View {...byKeyboard} style={styles.fill} onPointerDown={onActivity}>
        {status === 'disconnected' && <OfflineStrip />}
        <NavigationContainer ref={navigationRef} theme={theme} documentTitle={{ enabled: false }} onReady={containerReady}>
          <Stack.Navigator
            initialRouteName={ScreenNames.Launch}
            screenOptions={{ headerShown: false, gestureEnabled: false, cardStyle: fixedCard }}
          >
            <Stack.Screen name={ScreenNames.Launch} component={LaunchScreen} />
            <Stack.Screen name={ScreenNames.App} component={AppStack} />
            <Stack.Screen name={ScreenNames.TwoFactorAuthentication} component={SignIn} />
            <Stack.Screen name={ScreenNames.PersonalizedRecipes} component={PersonalizedRecipesStack} />
            <Stack.Screen name={ScreenNames.ShamApp} component={ShamAppStack} />
            <Stack.Screen name={ScreenNames.DeleteAccount} component={DeleteAccountScreen} />
          </Stack.Navigator>
        </NavigationContainer>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
