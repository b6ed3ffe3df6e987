import { ClipPath, Defs, G, Path } from 'react-native-svg';

import { drawing } from '../drawing';
import { UntanglingDoctor } from '../parts/UntanglingDoctor';

export const DisclaimerSvg = drawing(343, 177, ({ primary, id, url }) => (
  <>
    <Defs>
      <ClipPath id={id('frame')}>
        <Path d="M0 .5H343V176.5H0z" />
      </ClipPath>
    </Defs>
    <G clipPath={url('frame')}>
      <UntanglingDoctor skin="#FFDB00" shirt={primary} tangleId={id('outside')} />
    </G>
  </>
));
