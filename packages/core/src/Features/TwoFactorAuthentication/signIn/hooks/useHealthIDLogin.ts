import { useQuery } from '@tanstack/react-query';

import { getSavedProfile, useCurrentProgram } from '../../../../Account';
import { useGesundheitsIdConnectedListener } from '../../healthID/events';
import { useLeaveHealthID } from '../../healthID/hooks/useLeaveHealthID';
import { isFeatureOn, isFeatureOnSomewhere } from '../../signUp/model/edition';

/** The sign-in with a health ID. On success, the insurer's screens leave the stack, and `onConnected` must open the next screen. */
export function useHealthIDLogin({ onConnected }: { onConnected: () => void }) {
  const leave = useLeaveHealthID();
  const { programType } = useCurrentProgram();
  /** While nobody is signed in, the program of the last user decides whether the health ID is offered. */
  const { data: savedProfile } = useQuery({ queryKey: ['saved-query'], queryFn: async () => (await getSavedProfile()) ?? null });
  useGesundheitsIdConnectedListener(() => {
    onConnected();
    leave();
  });
  const program = programType ?? savedProfile?.programType;
  return { savedProfile, isOffered: program ? isFeatureOn('gersundheit', program) : isFeatureOnSomewhere('gersundheit') };
}
