import { type ReactNode } from 'react';
import { Circle, G, Path } from 'react-native-svg';

import { Hand, Head, Limb } from './people';

interface DoctorProps {
  /** `x` is the middle of the chest, `y` the lower edge of the picture. */
  x: number;
  y: number;
  skin: string;
  shirt: string;
  /** The arms as paths relative to `x` and `y`. They begin at the shoulders, near (±25, -60). */
  arms: string[];
  hands: [number, number][];
  /** What the doctor holds. */
  children?: ReactNode;
}

/** A doctor in a white coat, with a stethoscope. */
export const Doctor = ({ x, y, skin, shirt, arms, hands, children }: DoctorProps) => (
  <G transform={`translate(${x} ${y})`}>
    <Limb d="M0-88V-72" color={skin} width={11} />
    <Path d="M-32 0c-3-42 2-68 20-74h24c18 6 23 32 20 74Z" fill="#fff" stroke="#000" strokeWidth={1.2} />
    <Path d="M-10-74L0-36l10-38Z" fill={shirt} />
    <Path d="M-6-75q6 7 12 0" fill={skin} />
    <Path d="M0-36V0M-12-74l-4 14 16 24 16-24-4-14" stroke="#D4D4D4" strokeWidth={1.5} strokeLinejoin="round" />
    <Path d="M-11-74c-8 14-6 26 2 32M11-74c7 12 7 24 3 36" stroke="#23242B" strokeWidth={2.2} strokeLinecap="round" />
    <Circle cx={13} cy={-35} r={4} fill="#191A1E" />
    {children}
    {arms.map((arm) => (
      <Limb key={arm} d={arm} color="#fff" width={11} outline={1.2} />
    ))}
    {hands.map(([handX, handY]) => (
      <Hand key={handX} x={handX} y={handY} skin={skin} />
    ))}
    <Head x={0} y={-98} hair="short" skin={skin} hairColor="#191A1E" />
  </G>
);
