import { cropping } from '@kelvo/platform/imagePicker';
import { useEffect, useState, useSyncExternalStore } from 'react';

import { type CropPage } from './CropPage';

/** Opens the page for cropping whenever a photo was picked. Rendered once, at the root of the app. */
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
