/*
 * Draws round portraits of people and a bubble pattern to go behind them. One factory handles the
 * clipping, ground, neck and head, while each person supplies colours, hair and clothes. All
 * coordinates in the clothes refer to the 65 × 65 canvas of the factory.
 */
import { type ReactNode } from 'react';
import { Circle, ClipPath, Defs, G, Path } from 'react-native-svg';

import { drawing } from '../drawing';
import { Head } from '../parts/people';

/**
 * Position and size are left out because the portrait sets them itself, which keeps the heads
 * aligned across people.
 */
type Face = Omit<Parameters<typeof Head>[0], 'x' | 'y' | 'size'> & { ground: string; clothes: ReactNode };

/**
 * Skin is taken out of the head's props because the neck needs it too, and is then passed back to
 * the head. The clip radius of 30.5 inside a white disc of 32.5 leaves a ring 2 units wide.
 * Clothes run down to y = 70, past the canvas, and the clip trims them. They are painted over the
 * neck and under the head.
 */
const portrait = ({ ground, clothes, skin, ...head }: Face) =>
  drawing(65, 65, ({ id, url }) => (
    <>
      <Defs>
        <ClipPath id={id('frame')}>
          <Circle cx={32.5} cy={32.5} r={30.5} />
        </ClipPath>
      </Defs>
      <Circle cx={32.5} cy={32.5} r={32.5} fill="#fff" />
      <G clipPath={url('frame')}>
        <Path d="M0 0h65v65H0Z" fill={ground} />
        <Path d="M32.5 40v10" stroke={skin} strokeWidth={10} />
        {clothes}
        <Head {...head} skin={skin} x={32.5} y={30} size={1.15} />
      </G>
    </>
  ));

export const ChatPersonOne = portrait({
  ground: '#F9DC93',
  skin: '#F2C5A5',
  hair: 'bun',
  hairColor: '#7A3E1D',
  clothes: <Path d="M6 70c0-16 10-22 20-22q6.500 6 13 0c10 0 20 6 20 22Z" fill="#3D72DF" />,
});

/**
 * The straight collar at y = 48 covers the lower end of the neck, and the pink triangle must
 * follow the white shirt to show on it.
 */
export const ChatPersonTwo = portrait({
  ground: '#BFE3F0',
  skin: '#8D5A3B',
  hair: 'short',
  hairColor: '#191A1E',
  clothes: (
    <>
      <Path d="M6 70c0-16 10-22 20-22h13c10 0 20 6 20 22Z" fill="#fff" />
      <Path d="M26 48l6.500 10 6.500-10Z" fill="#EC7EB0" />
    </>
  ),
});

export const ChatPersonThree = portrait({
  ground: '#F4C9DD',
  skin: '#E3AC86',
  hair: 'long',
  hairColor: '#23242B',
  clothes: <Path d="M6 70c0-16 10-22 20-22q6.500 5 13 0c10 0 20 6 20 22Z" fill="#F09300" />,
});

/** A pattern of speech bubbles, the background of the team's portraits. */
export const ChatOverlayPattern = drawing(375, 100, () => (
  <G stroke="#fff" strokeWidth={2} strokeLinecap="round" strokeLinejoin="round" opacity={0.45}>
    <Path d="M24 18h44a8 8 0 0 1 8 8v16a8 8 0 0 1-8 8H44l-12 10V50h-8a8 8 0 0 1-8-8V26a8 8 0 0 1 8-8ZM28 30h36M28 39h22" />
    <Path d="M307 34h44a8 8 0 0 1 8 8v16a8 8 0 0 1-8 8h-8v10l-12-10h-24a8 8 0 0 1-8-8V42a8 8 0 0 1 8-8ZM311 46h36M311 55h22" />
    <Path d="M84 78c10-10 20 10 30 0M262 20c10-10 20 10 30 0M8 82v8M4 86h8M364 10v8M360 14h8M100 20v8M96 24h8M276 82v8M272 86h8" />
    <Circle cx={64} cy={84} r={4} />
    <Circle cx={318} cy={14} r={4} />
  </G>
));
