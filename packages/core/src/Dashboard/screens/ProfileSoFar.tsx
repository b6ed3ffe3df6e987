import { LaterScreen } from '../../Later';
import { TrackingProgressionView } from '../components/TrackingProgressionView';

/** Points and days in a row, until the profile itself stands. */
export const ProfileSoFar = () => (
  <>
    <TrackingProgressionView />
    <LaterScreen />
  </>
);
