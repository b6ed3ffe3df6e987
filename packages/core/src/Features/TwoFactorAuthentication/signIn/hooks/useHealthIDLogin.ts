import { useSelector } from 'react-redux';

import { getProgramType, useCurrentProgram } from '../../../../Account';
import { useGesundheitsIdConnectedListener } from '../../healthID/events';
import { useLeaveHealthID } from '../../healthID/hooks/useLeaveHealthID';
import { isFeatureOn } from '../../signUp/model/edition';

/** The way in through the insurer. `onConnected` opens what comes next; the pages of the visit go. */
export function useHealthIDLogin({ onConnected }: { onConnected: () => void }): { isOffered: boolean } {
  const leave = useLeaveHealthID();
  const { programType } = useCurrentProgram();
  const lastProgram = useSelector(getProgramType); // as long as nobody is signed in, it counts who was here last
  useGesundheitsIdConnectedListener(() => {
    onConnected();
    leave();
  });
  return { isOffered: isFeatureOn('gersundheit', programType ?? lastProgram) };
}
