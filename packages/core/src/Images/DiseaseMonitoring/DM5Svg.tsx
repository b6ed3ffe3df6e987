import { G, Path, Rect } from 'react-native-svg';

import { drawing } from '../drawing';
import { Frame } from '../parts/Frame';
import { Doctor } from '../parts/Doctor';

/** A flare-up that a doctor has confirmed. */
export default drawing(375, 136, ({ primary }) => (
  <Frame d="M0 0h375v136H0Z">
    <Doctor
      x={174}
      y={138}
      skin="#F9D57A"
      shirt={primary}
      arms={['M-25-58L-31-28-2-20', 'M25-60L44-34 60-22']}
      hands={[
        [5, -20],
        [65, -20],
      ]}
    >
      <G transform="rotate(9.5 36 -34)">
        <Rect x={12} y={-66} width={46} height={60} rx={4} fill={primary} />
        <Rect x={26} y={-71} width={18} height={9} rx={3} fill="#150B2C" />
        <Path d="M20-50h30M20-41h30M20-32h18" stroke="#fff" strokeWidth={2.5} strokeLinecap="round" />
      </G>
    </Doctor>
  </Frame>
));
