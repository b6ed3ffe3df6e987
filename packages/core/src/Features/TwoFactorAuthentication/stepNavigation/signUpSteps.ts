/*
 * Holds the transitions of sign-up, from the welcome screen to the contraindication check. There
 * are three ways to move on: open goes straight to a screen, saveAndOpen goes to a fixed step and
 * saves its checkpoint first, and goOnFrom lets the flow model choose the step from facts about
 * the user. Email verification is the exception, as it opens its next screen before saving. Where
 * isLoading is returned, it reports that a checkpoint is being saved.
 */
import { loadWithRetry } from '@kelvo/platform/network';
import { type RouteProp, useRoute } from '@react-navigation/native';
import { useEffect } from 'react';

import { useTwoFactorAuthContext, useUserMetaData } from '../../../Account';
import { clearSession, getDeviceId, setRegisterToken } from '../../../Api';
import { ScreenNames, TwoFactorAuthenticationScreenNames as Names } from '../../../Routes';
import { HB_INFO_LINK, IBD_INFO_LINK, IBS_INFO_LINK } from '../constants';
import { useSnackBarAlert } from '../hooks/useSnackBarAlert';
import { useStepNavigation } from '../hooks/useStepNavigation';
import { isFeatureOn, signUpPreset, useIsRefluxEdition } from '../signUp/model/edition';
import { type BiometricState, resolveNextScreen, stepOf } from '../signUp/model/signUpFlow';
import { useDeviceKeys } from '../signIn/hooks/useDeviceKeys';
import { useSavedStep } from './useSavedStep';

/** The facts about the program and the app's edition that the sign-up flow needs. */
function useFlowFacts() {
  const programType = useUserMetaData((user) => user?.programType);
  const isHBApp = useIsRefluxEdition();
  // The reflux edition turns this off whatever the feature setting is; in the other edition it
  // depends on the program.
  return { programType, isHBApp, isGesundheitsIDEnabled: !isHBApp && isFeatureOn('gersundheit', programType) };
}

export function useWelcomeNavigation() {
  const { open } = useStepNavigation();
  const { updateUserMetaData } = useTwoFactorAuthContext();
  const { checkIfDeviceKeyExists } = useDeviceKeys();
  return {
    onSignup: () => {
      void clearSession(); // otherwise the steps would be saved in the account of an interrupted sign-in
      // The edition's preset goes into the metadata before Registration opens, so that the
      // following steps start from it.
      updateUserMetaData(signUpPreset());
      open(Names.Registration);
    },
    onLogin: async () => {
      void setRegisterToken(null); // otherwise the next start would ask for the code of an abandoned sign-up
      // Login needs both the device key and a device ID. If either is missing, the user continues
      // at LoginNoDeviceKey. The ID is read only when the key exists.
      const isLinked = (await checkIfDeviceKeyExists()) && Boolean(getDeviceId());
      open(isLinked ? Names.Login : Names.LoginNoDeviceKey);
    },
  };
}

/**
 * A dynamic import keeps the legal texts out of the initial load. Both the preload and
 * openDocument go through this function.
 */
const loadDocuments = () => import('../documents');

export function useRegistrationNavigation() {
  const { open } = useStepNavigation();
  const { saveAndOpen, isLoading } = useSavedStep();
  useEffect(() => {
    loadDocuments().catch(() => undefined); // requested again when the user opens a document
  }, []);
  // textOf is a callback because the documents are available only after loading. This call
  // retries, so it also covers a preload that failed silently.
  const openDocument = async (textOf: (documents: Awaited<ReturnType<typeof loadDocuments>>) => string) => {
    open(ScreenNames.Consent, { policy: textOf(await loadWithRetry(loadDocuments)) });
  };
  return {
    isLoading,
    onNext: () => saveAndOpen(Names.EmailVerification),
    onPrivacyPressed: () => void openDocument((documents) => documents.getPrivacyPolicyByCountry()),
    onTermsPressed: () => void openDocument((documents) => documents.getTermsOfUseByCountry()),
  };
}

export function useEmailVerificationNavigation() {
  const { open, goBack, replace } = useStepNavigation();
  const { params } = useRoute<RouteProp<Record<'step', { isResumed?: boolean } | undefined>>>();
  // Registration opens this screen without params, so the flag is false on the normal path and
  // true only if a caller passes it explicitly.
  const isResumed = params?.isResumed === true;
  const facts = useFlowFacts();
  const { updateOnboardingStep, isLoading } = useSavedStep();
  return {
    isLoading,
    isResumed,
    // On the normal path Registration lies beneath this screen and going back is enough. A resumed
    // sign-up can't rely on that, so it puts Registration in place of this screen.
    onRestart: () => (isResumed ? replace(Names.Registration) : goBack()),
    /** Shows the recovery code immediately, without waiting for the step to be saved: this is the only time that the user can read it. */
    onNext: (recoveryCode: string, biometricState: BiometricState) => {
      open(Names.RecoveryCode, { recoveryCode });
      // The saved checkpoint is that of the step the flow resolves after EmailVerification,
      // although RecoveryCode is already open. biometricState is added because it isn't part of
      // the shared facts.
      const checkpoint = resolveNextScreen(Names.EmailVerification, { ...facts, biometricState })?.checkpoint ?? '';
      // The callback is empty on purpose: the next screen is already open, and opening it here
      // would do so twice.
      updateOnboardingStep(stepOf(checkpoint), checkpoint, () => undefined);
    },
  };
}

export function useRecoveryCodeNavigation() {
  const facts = useFlowFacts();
  const { goOnFrom, isLoading } = useSavedStep();
  return {
    isLoading,
    onNext: (biometricState: BiometricState) => goOnFrom(Names.RecoveryCode, { ...facts, biometricState }),
  };
}

export function useBiometricAuthNavigation() {
  const facts = useFlowFacts();
  const { goOnFrom, isLoading } = useSavedStep();
  return { isLoading, onNext: () => goOnFrom(Names.BiometricAuth, facts) };
}

export function useProgramSelectionNavigation() {
  const { open } = useStepNavigation();
  // No checkpoint is saved here. The program is already in the metadata, and the instructions step
  // saves when it moves on.
  return { onNext: () => open(Names.InstructionsOfUse) };
}

const instructionsForUse: Record<string, string | undefined> = { IBS: IBS_INFO_LINK, IBD: IBD_INFO_LINK, HB: HB_INFO_LINK };

export function useInstructionsOfUseNavigation() {
  const { goOnFrom } = useSavedStep();
  const { onPressLink } = useSnackBarAlert();
  const programType = useUserMetaData((user) => user?.programType);
  return {
    onNext: () => {
      // The flow needs the program to choose the next step, so without one the press has no
      // effect.
      if (programType) {
        goOnFrom(Names.InstructionsOfUse, { programType });
      }
    },
    onInfo: () => {
      // The keys must match the programType values. A missing or unlisted program finds no link,
      // and the press then does nothing.
      const link = instructionsForUse[programType ?? ''];
      if (link) {
        onPressLink(link);
      }
    },
  };
}

export function useDiseaseSubtypeSelectionNavigation() {
  const { open } = useStepNavigation();
  return { onNext: () => open(Names.ContradictionCheck) };
}

export function useContradictionCheckNavigation() {
  const { open } = useStepNavigation();
  return { onNext: () => open(Names.TechnicalTrackingConsent) };
}
