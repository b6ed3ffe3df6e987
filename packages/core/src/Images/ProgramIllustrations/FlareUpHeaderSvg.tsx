import { Circle, ClipPath, Defs, Ellipse, G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Tangle } from '../parts/Tangle';

/** A head above a tangle of thoughts, and what helps: food, reading, calm, music. */
export const FlareUpHeaderSvg = drawing(
  267,
  166,
  ({ primary, id, url }) => (
    <>
      <Defs>
        <ClipPath id={id('book')}>
          <Rect width={39} height={58.5} transform="translate(2.351 78.864) rotate(-6.421)" />
        </ClipPath>
      </Defs>
      <Rect x={0.5} width={236} height={136} fill="white" />

      <Path d="M98 72C82 22 100 3 122 3s40 19 24 69Z" fill="black" />
      <Ellipse cx={122} cy={35} rx={18} ry={21} fill="#EC7EB0" />
      <Path d="M103 35c-2-16 8-23 19-23s21 7 19 23c-4-4-8-9-10-15-8 8-20 7-28 15Z" fill="black" />
      <Path
        d="M110 34q3 2.5 6 0M128 34q3 2.5 6 0M122 35l-1.5 5h2.5M117 46q5-3 10 0"
        stroke="#160B2C"
        strokeWidth={1.5}
        strokeLinecap="round"
        strokeLinejoin="round"
      />

      <Tangle />

      <G transform="rotate(-24 24 26)">
        <Ellipse cx={22} cy={26} rx={7} ry={9.5} fill="#6D6625" />
        <Circle cx={22} cy={19} r={2} fill="#FFAFA4" />
      </G>
      <Path d="M40 34l20-14c5-2 9 4 5 8L44 38c-4 2-6-2-4-4Z" fill="#F09300" />
      <Path d="M65 20c0-5 3-8 8-9M67 22c4-3 8-3 12-1M66 21c3-4 6-6 11-6" stroke="#68A508" strokeWidth={2} strokeLinecap="round" />

      <G clipPath={url('book')}>
        <Rect x={3.648} y={90.397} width={4} height={41.752} rx={1.545} transform="rotate(-19.147 3.648 90.397)" fill="#167B7D" />
        <Rect x={3.648} y={90.397} width={30.553} height={41.752} rx={1.545} transform="rotate(-19.147 3.648 90.397)" fill={primary} />
        <Path d="M3.648 90.397l3.8-1.3 13.7 39.4-3.8 1.3Z" fill="#167B7D" />
        <G transform="rotate(-19.147 24 106)">
          <Path d="M17 114V99a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2h-3v4" stroke="white" strokeWidth={3} strokeLinejoin="round" />
          <Path d="M21 102h6M21 106h5" stroke="white" strokeWidth={1.8} strokeLinecap="round" />
          <Path d="M21 102h6M21 106h5" stroke={primary} strokeWidth={0.678} />
        </G>
      </G>

      <Path d="M190 10c12-6 28-2 30 10s-8 24-20 22-22-26-10-32Z" fill="#FFAFA4" />
      <Circle cx={204} cy={25} r={10} fill="#FFFDFC" />
      <Path d="M204 15a10 10 0 0 1 0 20 5 5 0 0 1 0-10 5 5 0 0 0 0-10Z" fill="#160B2C" />
      <Circle cx={204} cy={20} r={1.5} fill="#160B2C" />
      <Circle cx={204} cy={30} r={1.5} fill="#FFFDFC" />

      <Path d="M206 70V54l14-4v16" stroke="#EC7EB0" strokeWidth={3} strokeLinejoin="round" />
      <Ellipse cx={203} cy={71} rx={4.5} ry={3.5} fill="#EC7EB0" />
      <Ellipse cx={217} cy={67} rx={4.5} ry={3.5} fill="#EC7EB0" />
      <Path d="M194 114v-6a17 17 0 0 1 34 0v6" stroke="#6E558C" strokeWidth={4} />
      <Rect x={190} y={108} width={9} height={17} rx={4} fill="#91579F" />
      <Rect x={223} y={108} width={9} height={17} rx={4} fill="#91579F" />
    </>
  ),
  '0 0 237 136',
);
