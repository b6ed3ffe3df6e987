/*
 * Draws small 24 × 24 state icons, most of them on one shared badge outline. Colour and an added
 * mark tell the states apart, and the badge is painted first so that the mark stays visible.
 */
import { Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { badge } from '../parts/badge';

const pale = '#EDF3F5';

export const AvailableSvg = drawing(24, 24, ({ primary }) => <Path d={badge} fill={pale} stroke={primary} strokeWidth={2} />);

/**
 * The wave sits at about y = 13, roughly half height, whatever the real progress is. Nothing clips
 * it, so its lower curve has to follow the badge's edge by itself.
 */
export const ProgressSvg = drawing(24, 24, ({ primary }) => (
  <>
    <Path d={badge} fill={pale} stroke={primary} strokeWidth={2} />
    <Path d="M1.5 13c2.5-2 5-2 7.5-.3s5 1.7 7 0 4.5-1.7 7-.2c-.2 6.3-4.8 10.5-11 10.5-6 0-10-3.6-10.5-10Z" fill={primary} />
  </>
));

export const CompletedSvg = drawing(24, 24, ({ primary }) => (
  <>
    <Path d={badge} fill={primary} />
    <Path d="M7 12.5l3.5 3.5 7-7.5" stroke="white" strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
  </>
));

/**
 * Takes no theme colour, so it stays grey under every theme. The shackle's legs end at y = 11,
 * where the body begins.
 */
export const LockedSvg = drawing(24, 24, () => (
  <>
    <Path d={badge} fill={pale} />
    <Path d="M9 11V9a3 3 0 0 1 6 0v2" stroke="#AEAEAE" strokeWidth={2} />
    <Rect x={7} y={11} width={10} height={7} rx={1.5} fill="#AEAEAE" />
  </>
));

export const QuestionnaireIndicatorSvg = drawing(24, 24, ({ primary }) => (
  <>
    <Rect x={4} y={3.5} width={16} height={19} rx={2.5} fill={primary} />
    <Rect x={8.5} y={1.5} width={7} height={4} rx={1.5} fill="#0E103A" />
    <Path d="M8 10.5h8M8 14h8M8 17.5h5" stroke="#fff" strokeWidth={1.5} strokeLinecap="round" />
  </>
));
