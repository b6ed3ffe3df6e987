/*
 * Builds the line icons from SVG paths on a 24 by 24 canvas, in the primary colour unless `color`
 * is given.
 */
import { Path } from 'react-native-svg';

import { drawing } from '../../../Images';

const icon = (lines: string) =>
  drawing(24, 24, ({ primary }, { color }) => (
    <Path d={lines} stroke={color ?? primary} strokeWidth={1.8} strokeLinecap="round" strokeLinejoin="round" />
  ));

/**
 * Two half circles of radius 9, from (12, 3) down to (12, 21) and back, because one arc can't end
 * where it starts.
 */
const circle = 'M12 3a9 9 0 1 1 0 18a9 9 0 1 1 0-18Z';

export const AddIcon = icon(`${circle}M12 8v8M8 12h8`);
export const ChosenIcon = icon(`${circle}M8 12.4l2.8 2.8L16 9.6`);
export const CameraIcon = icon(
  'M4 7.5h3.5L9.2 5h5.6l1.7 2.5H20A1.5 1.5 0 0 1 21.5 9v9a1.5 1.5 0 0 1-1.5 1.5H4A1.5 1.5 0 0 1 2.5 18V9A1.5 1.5 0 0 1 4 7.5ZM12 9.7a3.6 3.6 0 1 1 0 7.2a3.6 3.6 0 1 1 0-7.2Z',
);
export const EditIcon = icon('M4.5 19.5l1-4.2L16 4.8a1.8 1.8 0 0 1 2.5 0l.7.7a1.8 1.8 0 0 1 0 2.5L8.7 18.5ZM14.3 6.5l3.2 3.2');
