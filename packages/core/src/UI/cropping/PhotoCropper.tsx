import { cropping } from '@kelvo/platform/imagePicker';
import { useEffect, useState, useSyncExternalStore } from 'react';

import { type CropPage } from './CropPage';

/** Lets the user choose the part of a picked photo that stays. Stands once in the root of the app, beside everything else. */
export function PhotoCropper() {
  const current = useSyncExternalStore(cropping.onChange, cropping.current);
  const [Page, setPage] = useState<typeof CropPage>();
  useEffect(() => {
    if (current && !Page) {
      import('./CropPage').then((loaded) => {
        setPage(() => loaded.CropPage);
      }, current.fail);
    }
  }, [current, Page]);
  return Page && <Page cropping={current} />;
}
