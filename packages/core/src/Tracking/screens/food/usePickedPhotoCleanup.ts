import { useEffect } from 'react';

import { discardAllPhotos } from './pickedPhotos';

/** Deletes the picked photos that were not stored: when the editor closes and, in case of an earlier crash, when it opens. */
export function usePickedPhotoCleanup(): void {
  useEffect(() => {
    void discardAllPhotos();
    return () => {
      void discardAllPhotos();
    };
  }, []);
}
