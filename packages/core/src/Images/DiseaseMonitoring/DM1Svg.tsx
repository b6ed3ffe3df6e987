import { G, Path } from 'react-native-svg';

import { drawing } from '../drawing';
import { UntanglingDoctor } from '../parts/UntanglingDoctor';

/** More disease activity. */
export default drawing(375, 136, ({ primary }) => (
  <>
    <Path d="M0 0h375v136H0Z" fill="#fff" />
    <G transform="translate(20.36 -33.16) scale(.9727)">
      <UntanglingDoctor skin="#F9D57A" shirt={primary} />
    </G>
  </>
));
