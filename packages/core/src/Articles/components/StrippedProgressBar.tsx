import { View } from 'react-native';
import Svg, { Defs, LinearGradient, Rect, Stop } from 'react-native-svg';

import { useSvgId } from '../../Images/drawing';

const gold = '#f7c24e';
const bar = { position: 'absolute', left: 0, top: 0, height: 3, borderRadius: 1.5, overflow: 'hidden' } as const;

/** A striped bar over the top edge of its parent. `progress` is in percent. */
export function StrippedProgressBar({ progress }: { progress: number }) {
  const fade = useSvgId();
  const width = `${Math.min(100, Math.max(0, progress || 0))}%` as const;
  return (
    <>
      <View style={[bar, { width }]}>
        <Svg aria-hidden width="100%" height={3}>
          <Defs>
            <LinearGradient id={fade}>
              <Stop offset="10%" stopColor={gold} />
              <Stop offset="90%" stopColor="#eaebef" />
            </LinearGradient>
          </Defs>
          <Rect width="100%" height={3} fill={`url(#${fade})`} />
        </Svg>
      </View>
      <View style={[bar, { width, transform: [{ skewX: '-35deg' }] }]}>
        <Svg aria-hidden width="100%" height={3}>
          {Array.from({ length: 10 }, (_, stripe) => (
            <Rect key={stripe} x={`${stripe * 10}%`} width="10%" height={3} fill={stripe % 2 ? '#ffeabb' : gold} />
          ))}
        </Svg>
      </View>
    </>
  );
}
