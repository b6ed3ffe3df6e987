import { useState, type ReactNode } from 'react';

import { TemplateButton } from '../UI/buttons';

/** Shows what covers the screen. Automated visits look for its button. */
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
