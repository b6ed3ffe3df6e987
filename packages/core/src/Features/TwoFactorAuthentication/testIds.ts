/** The controls of each screen. An asterisk marks a control that exists once for each entry of a list. */
const controls = {
  WelcomeScreen: ['registerButton', 'loginButton'],
  InstructionsOfUseScreen: ['continueButton', 'loginButton'],
  ProgramSelectionScreen: ['programCard*'],
  DiseaseSubtypeSelectionScreen: ['continueButton'],
  ContradictionCheckScreen: ['continueButton', 'checkBox*'],
  RegistrationScreen: [
    'registerButton',
    'nicknameTextInput',
    'emailTextInput',
    'passwordTextInput',
    'termsOfUseCheckBox',
    'privacyPolicyCheckBox',
    'searchTextInput',
    'addManuallyButton',
  ],
  EmailVerificationScreen: ['verifyButton', 'restartButton', 'openEmailAppButton', 'codeTextInput'],
  RecoveryCodeScreen: ['continueButton', 'informedCheckBox', 'copyRecoveryCodeButton'],
  BiometricAuthScreen: ['enableButton', 'notNowButton'],
  TechnicalTrackingConsentScreen: ['checkBox', 'continueButton'],
  PhoneEntryScreen: ['continueButton', 'moreButton', 'phoneTextInput', 'countrySearchTextInput'],
  PhoneVerificationScreen: ['verifyButton', 'codeTextInput'],
  StudyConfirmationScreen: ['informedCheckBox', 'continueButton'],
  ReferralScreen: ['dropdown', 'dropdownOption*', 'continueButton'],
  StudyIntroScreen: ['continueButton'],
  LoginScreen: [
    'loginButton',
    'signupButton',
    'gesundheitsIDButton',
    'biometricButton',
    'emailTextInput',
    'passwordTextInput',
    'forgotPasswordButton',
  ],
  LoginInfoScreen: ['moreButton', 'continueButton', 'cancelButton'],
  CodeEntryRecoveryScreen: ['continueButton', 'codeInput', 'infoActionButton'],
  RecoveryCodeLoginScreen: ['continueButton', 'informedCheckBox', 'copyRecoveryCodeButton'],
  ShowRecoveryCodesScreen: ['continueButton', 'informedCheckBox', 'copyRecoveryCodeButton'],
  ForgotPasswordScreen: ['emailTextInput', 'submitButton'],
  EnterPinScreen: ['pinTextInput', 'submitButton', 'resendButton'],
  EnterRecoveryCodeScreen: ['recoveryCodeTextInput', 'passwordTextInput', 'submitButton'],
  phoneVerificationScreen: ['resendButton'],
} as const;

type Controls = typeof controls;
type Entry = string | ((item: string) => string);
type Table = {
  readonly [Screen in keyof Controls]: {
    readonly [Control in Controls[Screen][number] as Control extends `${infer Name}*` ? Name : Control]: Control extends `${string}*`
      ? (item: string) => string
      : string;
  };
};

/** Creates the names of all controls. `glue` separates the name of a control from the entry of its list. */
function tableOf(nameOf: (screen: string, control: string) => string, glue: string): Table {
  const entryOf = (screen: string, control: string): [string, Entry] => {
    const key = control.replace('*', '');
    const name = nameOf(screen, key);
    return [key, key === control ? name : (item) => name + glue + item];
  };
  return Object.fromEntries(
    Object.entries(controls).map(([screen, keys]) => [screen, Object.fromEntries(keys.map((control) => entryOf(screen, control)))]),
  ) as unknown as Table;
}

const words = (name: string) => name.replace(/(?!^)[A-Z]/g, ' $&').toLowerCase();

const ids = tableOf((screen, control) => `${screen.charAt(0).toLowerCase()}${screen.slice(1)}_${control}`, '_');
const { LoginScreen, ...labels } = tableOf((screen, control) => `${words(screen)} ${words(control)}`, ' ');
const { gesundheitsIDButton: _, ...loginLabels } = LoginScreen;

/** The ids by which automated tests find the controls. */
export const testIds = {
  ...ids,
  TechnicalTrackingConsentScreen: {
    checkBox: 'technicalTrackingConsent_checkbox',
    continueButton: 'technicalTrackingConsent_continue_button',
  },
};

/** Labels by which automated tests can find controls. Screen readers say the visible text instead, see `useSpokenName`. */
export const accessibilityLabels = {
  ...labels,
  LoginScreen: loginLabels,
  ContradictionCheckScreen: {
    ...labels.ContradictionCheckScreen,
    checkBox: (item: string) => `contradiction check screen checkBox ${item}`,
  },
  RecoveryCodeLoginScreen: labels.RecoveryCodeScreen,
  TechnicalTrackingConsentScreen: {
    checkBox: 'technical tracking consent checkbox',
    continueButton: 'technical tracking consent continue button',
  },
};
