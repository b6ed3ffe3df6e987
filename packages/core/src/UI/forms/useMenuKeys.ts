import { onBackPress } from '@kelvo/platform/backButton';
import { useEffect, type RefObject } from 'react';
import { type View } from 'react-native';

const steps: Record<string, number> = { ArrowDown: 1, ArrowUp: -1 };

/** Keyboard control for a dropdown: arrow keys open its menu and move through the rows, the space bar selects, Escape or Back closes. */
export function useMenuKeys(root: RefObject<View | null>, isOpen: boolean, setOpen: (isOpen: boolean) => void) {
  useEffect(() => {
    if (!isOpen) {
      return undefined;
    }
    return onBackPress(() => {
      setOpen(false);
      return true;
    });
  }, [isOpen, setOpen]);

  const onKeyDown = (event: KeyboardEvent) => {
    const step = steps[event.key];
    if (event.key === ' ') {
      (event.target as HTMLElement).click();
    } else if (step && isOpen) {
      const rows = [...(root.current as unknown as HTMLElement).querySelectorAll<HTMLElement>('[role=option]')];
      const current = rows.findIndex((row) => row === document.activeElement);
      const from = current < 0 && step < 0 ? 0 : current;
      rows.at((from + step) % rows.length)?.focus();
    } else if (step) {
      setOpen(true);
    } else {
      return;
    }
    event.preventDefault(); // else the page scrolls
  };
  // React Native's types lack keyboard events.
  return { onKeyDown } as object;
}
