import { Path } from 'react-native-svg';

import { Doctor } from './Doctor';
import { Head } from './people';
import { Tangle } from './Tangle';

/** A doctor pulls a thread out of a patient's tangle. Drawn for a picture 343 wide and 177 high. */
export const UntanglingDoctor = ({ skin, shirt }: { skin: string; shirt: string }) => (
  <>
    <Path d="M197 102c-7-38 4-56 25-56s32 18 25 56Z" fill="#000" />
    <Head x={222} y={74} hair="long" size={1.2} skin="#EC7EB0" isAsleep />
    <Tangle transform="translate(104.52 40.28) scale(.976)" />
    <Path d="M130 120c14-14 20 10 32 2s12-12 30-4" stroke="#000" strokeWidth={1.5} strokeLinecap="round" />
    <Doctor
      x={92}
      y={177}
      skin={skin}
      shirt={shirt}
      arms={['M-25-58L-30-30-8-22', 'M25-60L32-40 34-52']}
      hands={[
        [0, -20],
        [36, -58],
      ]}
    />
  </>
);
