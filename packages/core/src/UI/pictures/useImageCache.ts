import { useEffect, useState } from 'react';

import { cachedImage } from './imageCache';

/** The source to show for `uri`: its cached copy, or `uri` itself. While it is being looked up, the previous source or `undefined`. */
export function useImageCache(uri?: string): string | undefined {
  const [source, setSource] = useState<string>();
  useEffect(() => {
    let isCurrent = true;
    const load = async (address: string) => {
      const found = await cachedImage(address);
      if (isCurrent) {
        setSource(found);
      }
    };
    if (uri) {
      void load(uri);
    }
    return () => {
      isCurrent = false;
    };
  }, [uri]);
  return source;
}
