/*
 * Checks the decisions of the sign-up as tables of input and expected result: the next screen and
 * its checkpoint, the number of steps, the point at which an interrupted sign-up resumes and the
 * disease that a selection stands for. These functions depend on their arguments alone. The
 * feature check reads the app configuration, so its test sets that first.
 */
import { setConfig } from '@kelvo/app-config';

import { chosenDisease } from './chosenDisease';
import { isFeatureOn, isFeatureOnSomewhere } from './edition';
import { resumedStep } from './resumedStep';
import { type FlowContext, resolveNextScreen, stepsOf } from './signUpFlow';

const none = undefined;

// The first matching edge wins, so the rows also fix the order of the edges: a study user of type
// "diga" goes to PhoneEntry, not to Referral. In the second row, screen and checkpoint differ on
// purpose, because the recovery code cannot be shown again after an interruption.
test.each<[step: string, context: FlowContext, next: string | undefined, savedAs: string | undefined]>([
  ['EmailVerification', { biometricState: 'loading' }, 'RecoveryCode', 'RecoveryCode'],
  ['EmailVerification', { biometricState: 'available' }, 'RecoveryCode', 'BiometricAuth'],
  ['RecoveryCode', { programType: 'IBS', biometricState: 'loading' }, 'ProgramSelection', 'ProgramSelection'],
  ['RecoveryCode', { programType: 'IBS', isGesundheitsIDEnabled: true }, 'GesundheitsIDOnboardingScreen', 'GesundheitsIDOnboardingScreen'],
  ['RecoveryCode', { programType: 'HB', isGesundheitsIDEnabled: true, isHBApp: true }, 'InstructionsOfUse', 'InstructionsOfUse'],
  ['BiometricAuth', { programType: 'HB' }, 'ProgramSelection', 'ProgramSelection'],
  ['InstructionsOfUse', { programType: 'IBS' }, 'ContradictionCheck', none],
  ['InstructionsOfUse', { programType: 'HB' }, 'DiseaseSubtypeSelection', none],
  ['TechnicalTrackingConsent', { isRCTUser: true, userType: 'diga' }, 'PhoneEntry', 'PhoneEntry'],
  ['TechnicalTrackingConsent', { userType: 'diga' }, 'Referral', 'Referral'],
  ['TechnicalTrackingConsent', { userType: null }, 'OnboardingComplete', 'OnboardingComplete'],
  ['PhoneVerification', { isRCTUser: false }, 'OnboardingComplete', none],
  ['OnboardingComplete', {}, none, none],
])('%s with %j leads to %s', (step, context, next, savedAs) => {
  const found = resolveNextScreen(step, context);
  // `savedAs &&` keeps `undefined` as it is; otherwise a step without a checkpoint would be
  // compared with "undefined Checkpoint".
  expect([found?.screen, found?.checkpoint]).toEqual([next, savedAs && `${savedAs} Checkpoint`]);
});

// "IBS" passes Registration, EmailVerification, RecoveryCode, ProgramSelection, InstructionsOfUse,
// ContradictionCheck and TechnicalTrackingConsent, which makes 7. "HB" adds the subtype selection
// (8), and `isHBApp` removes the program selection again (7). Biometrics and health ID do not
// change the count.
test.each<[FlowContext, count: number, last: string]>([
  [{ programType: 'IBS' }, 7, 'TechnicalTrackingConsent'],
  [{ programType: 'IBD', biometricState: 'available', isGesundheitsIDEnabled: true }, 8, 'TechnicalTrackingConsent'],
  [{ programType: 'HB' }, 8, 'TechnicalTrackingConsent'],
  [{ programType: 'HB', isHBApp: true }, 7, 'TechnicalTrackingConsent'],
  [{ programType: 'IBS', userType: 'diga' }, 9, 'DocCheck'],
  [{ programType: 'IBS', isRCTUser: true }, 11, 'StudyIntro'],
])('the sign-up with %j has %i steps', (context, count, last) => {
  const steps = stepsOf(context);
  expect([new Set(steps).size, steps[0], steps.at(-1)]).toEqual([count, 'Registration', last]);
});

// Of the metadata, `resumedStep` reads only `onboardingDoneOnDate`, which outranks a saved step;
// `diseases` has no influence on the result.
test.each([
  ['the step that was saved', { diseases: ['IBS'] }, 'ProgramSelection', 'ProgramSelection'],
  ['the recovery code once the account exists', { diseases: ['IBS'] }, 'EmailVerification', 'RecoveryCode'],
  [
    'the questionnaire when only that is left',
    { onboardingDoneOnDate: '2026-01-01T00:00:00.000Z' },
    'ProgramSelection',
    'OnboardingQuestionnaire',
  ],
  ['the questionnaire without a saved step', {}, none, 'OnboardingQuestionnaire'],
  ['the questionnaire when the saved step is not part of sign-up', {}, 'LoginComplete', 'OnboardingQuestionnaire'],
])('an interrupted sign-up resumes at %s', (_, metadata, screen, resumed) => {
  expect(resumedStep(metadata, { screen })).toBe(resumed);
});

// "IBS" is returned without a look at the subtype. Other programs need a subtype with their own
// prefix, so "IBD:CD" fits "IBD" but gives nothing for "HB".
test.each([
  [{ programType: 'IBS', diseaseSubType: 'IBD:CD' }, 'IBS'],
  [{ programType: 'IBD', diseaseSubType: 'IBD:CD' }, 'IBD:CD'],
  [{ programType: 'HB', diseaseSubType: 'IBD:CD' }, none],
  [{ programType: 'IBD', diseaseSubType: 'IBS' }, none],
  [{}, none],
])('the selection %j results in the disease %s', (choice, disease) => {
  expect(chosenDisease(choice)).toBe(disease);
});

test('offers the health ID only in programs whose configuration allows it', () => {
  // Covers both ways of being off: "IBD" has an entry without the flag, and "HB" has no entry.
  setConfig('programs', { IBS: { allowGesundheitsIDLogin: true }, IBD: {} });
  expect(['IBS', 'IBD', 'HB', none].map((program) => isFeatureOn('gersundheit', program))).toEqual([true, false, false, false]);
  expect(isFeatureOn('other', 'IBS')).toBe(false);
  expect(isFeatureOnSomewhere('gersundheit')).toBe(true);
});
