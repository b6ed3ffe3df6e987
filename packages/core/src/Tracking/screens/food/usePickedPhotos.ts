import { useEffect } from 'react';

import { discardAllPhotos } from './pickedPhotos';

/** For as long as the journal's editor is open, photos may wait to be stored. Also clears away what a crash has left. */
export function usePickedPhotos(): void {
  useEffect(() => {
    void discardAllPhotos();
    return () => {
      void discardAllPhotos();
    };
  }, []);
}
