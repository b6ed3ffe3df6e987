/*
 * Puts the doctor into a frame, with the shirt in the theme's primary colour.
 */
import { drawing } from '../drawing';
import { Frame } from '../parts/Frame';
import { UntanglingDoctor } from '../parts/UntanglingDoctor';

export const DisclaimerSvg = drawing(343, 177, ({ primary }) => (
  <Frame d="M0 .5H343V176.5H0z">
    <UntanglingDoctor skin="#FFDB00" shirt={primary} />
  </Frame>
));
