import { useQuery } from '@tanstack/react-query';

import { getSavedProfile, useCurrentProgram } from '../../../../Account';
import { useGesundheitsIdConnectedListener } from '../../healthID/events';
import { useLeaveHealthID } from '../../healthID/hooks/useLeaveHealthID';
import { isFeatureOn, isFeatureOnSomewhere } from '../../signUp/model/edition';

/** The way in through the insurer. `onConnected` opens what comes next; the pages of the visit go. */
export function useHealthIDLogin({ onConnected }: { onConnected: () => void }) {
  const leave = useLeaveHealthID();
  const { programType } = useCurrentProgram();
  /** As long as nobody is signed in, it counts who was here last. */
  const { data: savedProfile } = useQuery({ queryKey: ['saved-query'], queryFn: async () => (await getSavedProfile()) ?? null });
  useGesundheitsIdConnectedListener(() => {
    onConnected();
    leave();
  });
  const program = programType ?? savedProfile?.programType;
  return { savedProfile, isOffered: program ? isFeatureOn('gersundheit', program) : isFeatureOnSomewhere('gersundheit') };
}
