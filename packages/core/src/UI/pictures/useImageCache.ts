import { useEffect, useState } from 'react';

import { cachedImage } from './imageCache';

/** What to show for the address: nothing until known, then a local copy or the address itself. Keeps the last picture meanwhile. */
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
