/*
 * Holds the transitions of the steps for study participants and of the referral and DocCheck
 * steps. Most go to a fixed screen through saveAndOpen; phone verification lets the flow model
 * decide.
 */
import { useCurrentProgram, useUserGroups } from '../../../Account';
import { TwoFactorAuthenticationScreenNames as Names } from '../../../Routes';
import { useStepNavigation } from '../hooks/useStepNavigation';
import { getEntryQuestionnaireSlug } from '../signUp/model/entryQuestionnaire';
import { checkpointOf } from '../signUp/model/signUpFlow';
import { useSavedStep } from './useSavedStep';

export function usePhoneEntryNavigation() {
  // The phone number is passed on in the route params, and verification opens only in the callback
  // of the checkpoint update.
  const { open } = useStepNavigation();
  const { updateOnboardingStep, isLoading } = useSavedStep();
  return {
    isLoading,
    // The phone number is not saved. So an interrupted sign-up continues where it is entered, and not where the code is verified.
    onNext: (formattedPhoneNumber: string) =>
      updateOnboardingStep(Names.PhoneEntry, checkpointOf(Names.PhoneEntry), () => open(Names.PhoneVerification, { formattedPhoneNumber })),
  };
}

export function usePhoneVerificationNavigation() {
  const { isRCTUser } = useUserGroups();
  const { goOnFrom, isLoading } = useSavedStep();
  // Whether the user belongs to the RCT group is the only fact the flow gets for this decision.
  return { isLoading, onNext: () => goOnFrom(Names.PhoneVerification, { isRCTUser }) };
}

export function useStudyConfirmationNavigation() {
  const { saveAndOpen, isLoading } = useSavedStep();
  return { isLoading, onNext: () => saveAndOpen(Names.StudyIntro) };
}

export function useStudyIntroNavigation() {
  const { isStillHere } = useStepNavigation();
  const { programType } = useCurrentProgram();
  const { saveAndOpen, isLoading } = useSavedStep();
  return {
    isLoading,
    onNext: async () => {
      const slug = await getEntryQuestionnaireSlug(programType);
      // Loading the slug takes time, and the user may have left meanwhile. Without this check, a
      // late answer would save a step and open the questionnaire over another screen.
      if (isStillHere()) {
        saveAndOpen(Names.OnboardingQuestionnaire, { slug });
      }
    },
  };
}

export function useReferralNavigation() {
  const { saveAndOpen, isLoading } = useSavedStep();
  return { isLoading, onNext: () => saveAndOpen(Names.DocCheck) };
}

export function useDocCheckNavigation() {
  const { saveAndOpen, isLoading } = useSavedStep();
  return { isLoading, onNext: () => saveAndOpen(Names.OnboardingComplete) };
}
