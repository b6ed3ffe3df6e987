import { type ReactNode } from 'react';
import { ClipPath, Defs, G, Path } from 'react-native-svg';

import { useOwnId } from '../drawing';

/** Cuts a picture off at the edges of its paper. */
export function Frame({ d, children }: { d: string; children: ReactNode }) {
  const id = useOwnId();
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
