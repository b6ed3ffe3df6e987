/*
 * Builds one stack navigator from a table of routes, in which each row pairs a route name with a
 * component and, where needed, header options. The navigator starts at the welcome screen and
 * turns each row into a screen. The order of the rows doesn't set the order of the steps: screens
 * are reached by name, so a row can move without changing a flow. Some components are imported
 * directly, while others come from helper functions that take the screen's name.
 */
import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { type ComponentType } from 'react';

import { ScreenNames, TwoFactorAuthenticationScreenNames } from '../../Routes';
import { BACK_BUTTON_CONFIG, DEFAULT_STACK_CONFIG, HIDDEN_NAV_BAR_CONFIG } from '../../UI/headers';
import { BiometricAuthLoginScreen, BiometricAuthScreen } from './biometrics/screens/BiometricAuthScreen';
import { documents, entryQuestionnaire, healthID, lastSteps, passwordReset, phoneNumber, profile, relogin } from './screens/rareScreens';
import { CodeEntryRecoveryScreen } from './signIn/screens/CodeEntryRecoveryScreen';
import { DeviceKeySetupScreen } from './signIn/screens/DeviceKeySetupScreen';
import { LoginCompleteScreen } from './signIn/screens/LoginCompleteScreen';
import { LoginInfoAccountRecoveryScreen } from './signIn/screens/LoginInfoAccountRecoveryScreen';
import { LoginInfoScreen } from './signIn/screens/LoginInfoScreen';
import { LoginNoDeviceKeyScreen } from './signIn/screens/LoginNoDeviceKeyScreen';
import { LoginScreen } from './signIn/screens/LoginScreen';
import { RecoveryCodeConfirmationScreen } from './signIn/screens/RecoveryCodeConfirmationScreen';
import { RecoveryCodeLoginScreen } from './signIn/screens/RecoveryCodeLoginScreen';
import { RecoveryCodeProfileScreen, RecoveryCodeScreen } from './signIn/screens/RecoveryCodeScreen';
import { ContradictionCheckScreen } from './signUp/screens/ContradictionCheckScreen';
import { DiseaseSubtypeSelectionScreen } from './signUp/screens/DiseaseSubtypeSelectionScreen';
import { EmailVerificationScreen } from './signUp/screens/EmailVerificationScreen';
import { InstructionsOfUseScreen } from './signUp/screens/InstructionsOfUseScreen';
import { OnboardingCompleteScreen } from './signUp/screens/OnboardingCompleteScreen';
import { ProgramSelectionScreen } from './signUp/screens/ProgramSelectionScreen';
import { RegistrationScreen } from './signUp/screens/RegistrationScreen';
import { TechnicalTrackingConsentScreen } from './signUp/screens/TechnicalTrackingConsentScreen';
import { WelcomeScreen } from './signUp/screens/WelcomeScreen';

/**
 * One row of the table below. Each row needs a name and a component, and leaves `options` out if
 * the defaults of the stack are enough.
 */
interface SignInRoute {
  /**
   * Must be unique in the table, because it is both the React key and the name under which the
   * navigator registers the screen. Most names come from this feature's own list, but the privacy
   * and consent screens use the app-wide `ScreenNames`.
   */
  name: string;
  /**
   * The type allows no required props, so a screen has to get its parameters from the navigation
   * props or hooks. Rows that call a helper, such as `phoneNumber('PhoneEntryScreen')`, do so
   * once, when this module is loaded. Keep those calls out of the render function: a component
   * that is created anew on each render counts as a different type for React, which would unmount
   * the screen and lose its state.
   */
  component: ComponentType;
  /**
   * Merged over `DEFAULT_STACK_CONFIG` by the navigator, so a row states only what differs. The
   * debug screen, for example, spreads `BACK_BUTTON_CONFIG` and adds a title, while the onboarding
   * questionnaire uses `HIDDEN_NAV_BAR_CONFIG`. A row without options passes undefined and keeps
   * the defaults.
   */
  options?: StackNavigationOptions;
}

/**
 * A short alias that keeps each row of the table on one line.
 */
const Names = TwoFactorAuthenticationScreenNames;

/** The screens of sign-up, sign-in and account recovery. */
const routes: readonly SignInRoute[] = [
  { name: Names.Welcome, component: WelcomeScreen },
  { name: Names.ProgramSelection, component: ProgramSelectionScreen, options: BACK_BUTTON_CONFIG },
  { name: Names.InstructionsOfUse, component: InstructionsOfUseScreen, options: BACK_BUTTON_CONFIG },
  { name: Names.DiseaseSubtypeSelection, component: DiseaseSubtypeSelectionScreen, options: BACK_BUTTON_CONFIG },
  { name: Names.ContradictionCheck, component: ContradictionCheckScreen, options: BACK_BUTTON_CONFIG },
  { name: Names.Registration, component: RegistrationScreen },
  { name: Names.EmailVerification, component: EmailVerificationScreen },
  { name: Names.RecoveryCode, component: RecoveryCodeScreen },
  { name: Names.BiometricAuth, component: BiometricAuthScreen },
  { name: Names.TechnicalTrackingConsent, component: TechnicalTrackingConsentScreen, options: BACK_BUTTON_CONFIG },
  { name: Names.PhoneEntry, component: phoneNumber('PhoneEntryScreen') },
  { name: Names.PhoneVerification, component: phoneNumber('PhoneVerificationScreen') },
  { name: Names.StudyConfirmation, component: lastSteps('StudyConfirmationScreen') },
  { name: Names.Referral, component: lastSteps('ReferralScreen') },
  { name: Names.DocCheck, component: lastSteps('DocCheckScreen') },
  { name: Names.OnboardingQuestionnaire, component: entryQuestionnaire('OnboardingQuestionnaireScreen'), options: HIDDEN_NAV_BAR_CONFIG },
  { name: Names.StudyIntro, component: lastSteps('StudyIntroScreen') },
  { name: Names.OnboardingComplete, component: OnboardingCompleteScreen },
  { name: Names.Login, component: LoginScreen },
  { name: Names.LoginNoDeviceKey, component: LoginNoDeviceKeyScreen },
  { name: Names.LoginInfo, component: LoginInfoScreen },
  { name: Names.LoginInfoAccountRecovery, component: LoginInfoAccountRecoveryScreen },
  { name: Names.CodeEntryRecovery, component: CodeEntryRecoveryScreen },
  { name: Names.DeviceKeySetup, component: DeviceKeySetupScreen },
  { name: Names.RecoveryCodeLogin, component: RecoveryCodeLoginScreen },
  { name: Names.BiometricAuthLogin, component: BiometricAuthLoginScreen },
  { name: Names.LoginComplete, component: LoginCompleteScreen },
  { name: Names.RecoveryCodeConfirmation, component: RecoveryCodeConfirmationScreen },
  { name: Names.RecoveryCodeProfile, component: RecoveryCodeProfileScreen },
  { name: ScreenNames.Privacy, component: documents('PolicyScreen') },
  { name: ScreenNames.Consent, component: documents('ConsentScreen'), options: BACK_BUTTON_CONFIG },
  { name: Names.GesundheitsIDConfirmationScreen, component: healthID('GesundheitsIDConfirmationScreen') },
  { name: Names.GesundheitsIDLoginScreen, component: healthID('GesundheitsIDLoginScreen') },
  { name: Names.GesundheitsIDProviderSelectorScreen, component: healthID('GesundheitsIDProviderSelectorScreen') },
  { name: Names.GesundheitsIDReLoginScreen, component: relogin('GesundheitsIDReloginScreen') },
  { name: Names.GesundheitsIDOnboardingScreen, component: healthID('GesundheitsIDOnboardingScreen') },
  { name: Names.DebugOptions, component: profile('DebugOptionsScreen'), options: { ...BACK_BUTTON_CONFIG, title: 'Debug' } },
  { name: Names.ForgotPassword, component: passwordReset('ForgotPasswordScreen') },
  { name: Names.EnterPin, component: passwordReset('EnterPinScreen') },
  { name: Names.EnterRecoveryCode, component: passwordReset('EnterRecoveryCodeScreen') },
  { name: Names.ShowRecoveryCodes, component: passwordReset('ShowRecoveryCodesScreen') },
];

/**
 * Created once at module level. A navigator created during rendering would be a new component each
 * time, and its navigation state would be lost.
 */
const Stack = createStackNavigator();

/**
 * Takes no props and holds no state. A new screen needs only a new row in `routes`; the start is
 * set here by name, so it stays the same wherever the welcome row stands.
 */
export const TwoFactorAuthenticationStack = () => (
  <Stack.Navigator initialRouteName={Names.Welcome} screenOptions={DEFAULT_STACK_CONFIG}>
    {routes.map(({ name, component, options }) => (
      <Stack.Screen key={name} name={name} component={component} options={options} />
    ))}
  </Stack.Navigator>
);
