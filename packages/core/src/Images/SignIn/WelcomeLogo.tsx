/*
 * Draws a disc with a white mark, a word made of letter outlines below it, and faint ornaments in
 * the corners. Each ornament passes through `corner`, which fades it and cuts it with a mask. The
 * `id` and `url` tools put the same suffix on a mask and on the pointer to it, so that two copies
 * on a page keep their masks apart.
 */
import { type ReactNode } from 'react';
import { Circle, G, Mask, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { applePath } from '../parts/food';

/**
 * Outlines that stand on the line y = 0 and rise to negative y. `K`, `l` and `v` begin at x = 0,
 * but `e` and `o` are centred on it, so their offsets below name a middle: `o` at 141 reaches from
 * 125 to 157.
 */
const letters = {
  K: 'M0-42h9v18L25-42h12L18-22 38 0H27L11-17l-2 2V0H0Z',
  e: 'M15.8-12.5A16 16 0 1 0 11.3-3.7L5.3-9.7A7.5 7.5 0 0 1-7.1-12.5ZM-6.9-18A7.5 7.5 0 0 1 6.9-18Z',
  l: 'M0-42h9V0H0Z',
  v: 'M0-30h10l8.5 19L27-30h10L23.5 0h-10Z',
  o: 'M0-31a16 16 0 1 0 0 32 16 16 0 0 0 0-32Zm0 8.5a7.5 7.5 0 1 1 0 15 7.5 7.5 0 0 1 0-15Z',
};

export const WelcomeLogo = drawing(375, 511, ({ primary, id, url }) => {
  // The name must differ for each call, even for two ornaments in one corner, because it becomes
  // the id of the mask. With `userSpaceOnUse` the position counts in units of the whole picture.
  // The even grey of the mask dims the ornament to about 0.77 on top of its `opacity`, and nothing
  // outside the 120 by 200 box shows.
  const corner = (name: string, x: number, y: number, opacity: number, ornament: ReactNode) => (
    <>
      <Mask id={id(name)} maskUnits="userSpaceOnUse" x={x} y={y} width={120} height={200}>
        <Rect x={x} y={y} width={120} height={200} fill="#C4C4C4" />
      </Mask>
      <G mask={url(name)}>
        <G opacity={opacity} strokeWidth={2} strokeLinecap="round">
          {ornament}
        </G>
      </G>
    </>
  );
  // The apple sets its own stroke because its group scales lines too: 0.45 * 4.4 is about 2, like
  // the other ornaments. The disc is 80 wide and scaled to 96, so an offset of 139.5 puts its
  // middle at 187.5, half of 375.
  return (
    <>
      {corner(
        'a',
        255,
        0,
        0.5,
        <>
          <G transform="translate(342 78) rotate(14) scale(4.4)">
            <Path d={applePath} stroke="#A779B2" strokeWidth={0.45} />
          </G>
          <Path d="M350 46c1-12 5-21 13-28M360 30c-12-1-20-8-22-20 11-1 20 7 22 20" stroke="#000" />
        </>,
      )}
      {corner('b', 0, 0, 0.5, <Path d="M-20 40C10-6 62 2 80 34s-2 62-24 84-62 16-76-10Z" stroke="#F098C0" />)}
      {corner(
        'c',
        0,
        311,
        0.3,
        <G stroke="#3D72DF">
          <Circle cx={22} cy={452} r={46} />
          <Circle cx={84} cy={412} r={16} />
          <Circle cx={54} cy={376} r={8} />
        </G>,
      )}
      {corner('d', 255, 311, 0.65, <Path d="M400 372c-42-16-84 4-92 44s8 62 36 78 48 6 60-10Z" stroke="#F9DC93" />)}
      {corner(
        'd2',
        255,
        311,
        0.3,
        <>
          <Path d="M292 396l-15-9M302 378l-9-15M320 366l-3-18" stroke="#000" strokeWidth={5} />
          <Path d="M287 393l-5-3M299 373l-3-5M319 360l-1-6" stroke="#fff" />
        </>,
      )}
      <G transform="translate(139.5 150) scale(1.2)" fillRule="evenodd">
        <Path fill={primary} d="M41 0C62 0 80 15 80 39c0 25-15 41-40 41C16 80 0 65 0 41 0 16 18 0 41 0Z" />
        <Path
          fill="#fff"
          d="M27 18c3 0 5 2 5 5v13.5c8-1 13.5-6 15.5-14.5.7-3 3-4.5 5.8-4 3 .6 4.7 3.2 4 6.2-1.7 7.3-5.3 12.7-10.6 16 5.6 3 9.3 8 11.1 14.8.8 3-.8 5.7-3.7 6.5-2.9.7-5.4-.8-6.2-3.8C45.8 49.9 40.5 46 32 45.4V57c0 3-2 5-5 5s-5-2-5-5V23c0-3 2-5 5-5Z"
        />
      </G>
      <G transform="translate(107 310)" fillRule="evenodd" fill="#000">
        <Path d={letters.K} />
        <Path d={letters.e} transform="translate(55 0)" />
        <G fill={primary}>
          <Path d={letters.l} transform="translate(76 0)" />
          <Path d={letters.v} transform="translate(87 0)" />
          <Path d={letters.o} transform="translate(141 0)" />
        </G>
      </G>
    </>
  );
});
