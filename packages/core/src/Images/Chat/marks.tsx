import { Circle, Path } from 'react-native-svg';

import { drawing } from '../drawing';

const round = { strokeLinecap: 'round', strokeLinejoin: 'round' } as const;

/** A white "K" for Kelvo: the support team's avatar in the list of chats. */
export const KelvoAvatar = drawing(40, 40, ({ primary }) => (
  <>
    <Circle cx={20} cy={20} r={20} fill={primary} />
    <Path d="M15 11v18M15 21.5c7 0 10-4 11-9.5M15 21.5c6 0 10 2.5 11.5 7.5" stroke="#fff" strokeWidth={4} {...round} />
  </>
));

export const SentCheckMark = drawing(16, 16, ({ colors }) => (
  <Path d="M1.5 8.5l3.2 3.2L11 5M7.5 11.2l.5.5L14.5 5" stroke={colors.darkGrey} strokeWidth={1.5} {...round} />
));

/** The button that sends a message. */
export const SendIcon = drawing(40, 40, ({ primary }) => (
  <>
    <Circle cx={20} cy={20} r={20} fill={primary} />
    <Path d="M20 28.5V12.5M13 19l7-7 7 7" stroke="#fff" strokeWidth={2.6} {...round} />
  </>
));
