import { useEffect, useState } from 'react';

const PAUSE_MS = 500;

/** Debounces the typed text. An empty text is returned at once. */
export function useDebouncedText(typed: string): string {
  const [settled, setSettled] = useState(typed);
  if (typed === '' && settled !== '') {
    setSettled(''); // otherwise the next letter would bring back the previous text
  }
  useEffect(() => {
    const timer = setTimeout(() => {
      setSettled(typed);
    }, PAUSE_MS);
    return () => {
      clearTimeout(timer);
    };
  }, [typed]);
  return settled;
}
