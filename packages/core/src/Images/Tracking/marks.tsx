import { Circle, Path } from 'react-native-svg';

import { drawing } from '../drawing';

/** Marks a category that holds data. */
export const TrackedIndicator = drawing(24, 24, ({ primary }) => (
  <>
    <Circle cx={12} cy={12} r={11} fill={primary} stroke="#fff" strokeWidth={2} />
    <Path d="M7.5 12.5l3 3 6-6.5" stroke="#fff" strokeWidth={2.2} strokeLinecap="round" strokeLinejoin="round" />
  </>
));

/** On the button with which the user chooses and reorders the categories. */
export const ReorderingIcon = drawing(24, 24, ({ primary }, { color }) => (
  <Path d="M6 12h.01M12 12h.01M18 12h.01" stroke={color ?? primary} strokeWidth={3.6} strokeLinecap="round" />
));

export const DragHandle = drawing(24, 24, (_, { color }) => (
  <Path d="M5 9h14M5 15h14" stroke={color ?? '#AEAEAE'} strokeWidth={2} strokeLinecap="round" />
));
