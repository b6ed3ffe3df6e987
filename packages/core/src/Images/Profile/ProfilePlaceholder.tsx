import { Circle, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';

/** Shown while the user has no profile picture. */
export const ProfilePlaceholder = drawing(80, 80, ({ primary }) => (
  <>
    <Rect width={80} height={80} fill="#fff" />
    <Rect width={80} height={80} fill={primary} opacity={0.16} />
    <Circle cx={40} cy={31} r={14} fill={primary} />
    <Path d="M12 80c0-18 11-28 28-28s28 10 28 28Z" fill={primary} />
  </>
));
