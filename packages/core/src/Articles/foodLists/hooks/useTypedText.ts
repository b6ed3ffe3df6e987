import { useEffect, useState } from 'react';

const PAUSE_MS = 500;

/** The text once it has stayed the same for a while. An emptied one counts at once. */
export function useTypedText(typed: string): string {
  const [settled, setSettled] = useState(typed);
  if (typed === '' && settled !== '') {
    setSettled(''); // else what was searched before would come back with the next letter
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
