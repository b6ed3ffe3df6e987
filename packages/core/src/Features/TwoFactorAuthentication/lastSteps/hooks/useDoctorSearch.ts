import { useCallback, useEffect, useRef, useState } from 'react';

import { type Doctor, searchDoctors } from '../../../../Api';

/** The search starts when the user has stopped typing for this long. */
const PAUSE_MS = 300;

/** Searches the server's directory of doctors. A new search aborts the previous one. */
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
