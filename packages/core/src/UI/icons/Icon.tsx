import { memo } from 'react';
import Svg, { Path } from 'react-native-svg';

const circle = 'M12 3a9 9 0 1 1 0 18a9 9 0 1 1 0-18Z';
const eye = 'M2 12Q6.5 5 12 5T22 12Q17.5 19 12 19T2 12Z';

const lens = 'M10.5 4a6.5 6.5 0 1 1 0 13a6.5 6.5 0 1 1 0-13ZM15.3 15.3 20 20';

/** The paths of the icons, all in one style: a grid of 24 × 24 points, and lines 2 points wide with round ends. */
const lines = {
  account: `${circle}M12 6.8a3 3 0 1 1 0 6a3 3 0 1 1 0-6ZM6.2 18.8Q7.5 15.5 12 15.5T17.8 18.8`,
  add: `${circle}M12 8v8M8 12h8`,
  back: 'M20 12H4.5M11 5.5 4.5 12l6.5 6.5',
  camera:
    'M4 7.5h3.5L9.2 5h5.6l1.7 2.5H20A1.5 1.5 0 0 1 21.5 9v9a1.5 1.5 0 0 1-1.5 1.5H4A1.5 1.5 0 0 1 2.5 18V9A1.5 1.5 0 0 1 4 7.5ZM12 9.7a3.6 3.6 0 1 1 0 7.2a3.6 3.6 0 1 1 0-7.2Z',
  chat: 'M12 3.5c5.2 0 9 3.4 9 7.7s-3.8 7.7-9 7.7c-1.2 0-2.3-.2-3.3-.5L4 20.5l1.2-4C3.8 15.1 3 13.3 3 11.2c0-4.3 3.8-7.7 9-7.7ZM8 9.7h8M8 13h5',
  chevronDown: 'M5.5 9 12 15.5 18.5 9',
  chevronLeft: 'M15 5.5 8.5 12l6.5 6.5',
  chevronRight: 'M9 5.5 15.5 12 9 18.5',
  clock: `${circle}M12 7.5V12l3 2`,
  close: 'M6 6l12 12M18 6 6 18',
  correct: `${circle}M8 12.4l2.8 2.8L16 9.6`,
  delete: 'M4 6.5h16M9 6.5V4h6v2.5M6 6.5l1 13.5h10l1-13.5M10 10.5v6M14 10.5v6',
  download: 'M12 3.5v11.5M7 10.5l5 5 5-5M4.5 20h15',
  edit: 'M4.5 19.5l1-4.2L16 4.8a1.8 1.8 0 0 1 2.5 0l.7.7a1.8 1.8 0 0 1 0 2.5L8.7 18.5ZM14.3 6.5l3.2 3.2',
  error: `${circle}M12 7.5v5.2M12 16.2v.1`,
  externalLink: 'M14 4.5h5.5V10M19.5 4.5 11 13M18 14v5.5H4.5V6H10',
  eyeClosed: 'M3 9.5Q7.5 15.5 12 15.5T21 9.5M12 15.5v3.5M6.6 13.6 4.6 16.4M17.4 13.6l2 2.8',
  eyeOpen: `${eye}M12 9.2a2.8 2.8 0 1 1 0 5.6a2.8 2.8 0 1 1 0-5.6Z`,
  filter: 'M3 7.5h10M20 7.5h1M3 16.5h1M11 16.5h10M16.5 4.5a3 3 0 1 1 0 6a3 3 0 1 1 0-6ZM7.5 13.5a3 3 0 1 1 0 6a3 3 0 1 1 0-6Z',
  help: `${circle}M9.5 9.7a2.5 2.5 0 1 1 3.7 2.2c-.8.5-1.2 1-1.2 1.9M12 16.6v.1`,
  info: `${circle}M12 11.2v5.2M12 7.7v.1`,
  location: 'M12 21.5Q5 14.5 5 9.8a7 7 0 0 1 14 0Q19 14.5 12 21.5ZM12 7.3a2.5 2.5 0 1 1 0 5a2.5 2.5 0 1 1 0-5Z',
  people:
    'M9 5a3.3 3.3 0 1 1 0 6.6a3.3 3.3 0 1 1 0-6.6ZM2.5 19.5a6.5 6.5 0 0 1 13 0M15.5 5.3a3.3 3.3 0 0 1 0 6M18 14a6.5 6.5 0 0 1 3.5 5.5',
  search: lens,
  settings:
    'M12 5.8a6.2 6.2 0 1 1 0 12.4a6.2 6.2 0 1 1 0-12.4ZM12 9.8a2.2 2.2 0 1 1 0 4.4a2.2 2.2 0 1 1 0-4.4ZM12 5.5V3M12 21v-2.5M5.5 12H3M21 12h-2.5M7.4 7.4 5.6 5.6M18.4 18.4l-1.8-1.8M7.4 16.6l-1.8 1.8M18.4 5.6l-1.8 1.8',
  share: 'M12 15.5V3.5M7.8 7.7 12 3.5l4.2 4.2M8 10.5H5.5v10h13v-10H16',
  trophy: 'M7.5 4h9v6a4.5 4.5 0 0 1-9 0ZM7.5 6H4.5v1.5a3 3 0 0 0 3 3M16.5 6h3v1.5a3 3 0 0 1-3 3M12 14.5V19M8.5 19.5h7',
  warning: 'M12 4 21.5 20h-19ZM12 10v4.5M12 17.2v.1',
  wifi: 'M2.5 9a14 14 0 0 1 19 0M5.8 12.7a9.2 9.2 0 0 1 12.4 0M9 16.2a4.6 4.6 0 0 1 6 0M12 19.3v.1',
  wrong: `${circle}M9 9l6 6M15 9l-6 6`,
  zoomIn: `${lens}M10.5 8v5M8 10.5h5`,
  zoomOut: `${lens}M8 10.5h5`,
};

export type IconName = keyof typeof lines;

export interface IconProps {
  name: IconName;
  size?: number;
  color: string;
}

/** In a narrow row, the text beside an icon shrinks, but not the icon. */
const fixed = { flexShrink: 0 };

/** Silent for screen readers: the control around it has the label. */
export const Icon = memo(function Icon({ name, size = 24, color }: IconProps) {
  return (
    <Svg aria-hidden width={size} height={size} viewBox="0 0 24 24" fill="none" style={fixed}>
      <Path d={lines[name]} stroke={color} strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" />
    </Svg>
  );
});
