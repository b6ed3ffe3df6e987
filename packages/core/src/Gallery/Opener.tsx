import { useState, type ReactNode } from 'react';

import { TemplateButton } from '../UI/buttons';

/** A button that opens a dialog or another overlay. The end-to-end tests find the button by its `testID`. */
export function Opener({ children }: { children: (isOpen: boolean, close: () => void) => ReactNode }) {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <TemplateButton
        title="Öffnen"
        testID="gallery_open"
        onPress={() => {
          setOpen(true);
        }}
      />
      {children(isOpen, () => {
        setOpen(false);
      })}
    </>
  );
}
