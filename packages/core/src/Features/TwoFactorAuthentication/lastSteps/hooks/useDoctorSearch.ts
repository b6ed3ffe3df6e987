import { useCallback, useEffect, useRef, useState } from 'react';

import { type Doctor, searchDoctors } from '../../../../Api';

/** The user is still typing. */
const PAUSE_MS = 300;

/** Searches the server's directory. A new search ends the one before it, whose answer would come too late. */
export function useDoctorSearch({ onStart }: { onStart: () => void }) {
  const [searchDoctorsResult, setResult] = useState<readonly Doctor[]>([]);
  const [searchDoctorsLoading, setLoading] = useState(false);
  const pause = useRef<ReturnType<typeof setTimeout>>(undefined);
  const running = useRef<AbortController>(undefined);

  const stop = useCallback(() => {
    clearTimeout(pause.current);
    running.current?.abort();
  }, []);
  useEffect(() => stop, [stop]);

  const search = async (query: string) => {
    running.current?.abort();
    const { signal } = (running.current = new AbortController());
    setLoading(true);
    onStart();
    const found = await searchDoctors(query, signal).then(
      ({ data }) => data.results,
      () => [],
    );
    if (!signal.aborted) {
      setResult(found);
      setLoading(false);
    }
  };

  const onSearchChange = (text: string) => {
    clearTimeout(pause.current);
    const query = text.trim();
    if (query) {
      pause.current = setTimeout(() => void search(query), PAUSE_MS);
    } else {
      stop();
      setResult([]);
      setLoading(false);
    }
  };
  return { searchDoctorsResult, searchDoctorsLoading, onSearchChange };
}
