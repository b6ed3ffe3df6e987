/*
 * Wraps its children in a group that shows them only inside the outline `d`, given in the same
 * coordinates as the children.
 */
import { type ReactNode } from 'react';
import { ClipPath, Defs, G, Path } from 'react-native-svg';

import { useSvgId } from '../drawing';

/** Clips a picture to the path `d`. */
export function Frame({ d, children }: { d: string; children: ReactNode }) {
  const id = useSvgId();
  return (
    <>
      <Defs>
        <ClipPath id={id}>
          <Path d={d} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${id})`}>{children}</G>
    </>
  );
}
