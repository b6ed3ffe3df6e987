import { useEffect, useEffectEvent, useState } from 'react';

import { useFormatMessage } from '../../Language';
import { ScreenReaderText } from '../text';

interface FoundCountProps {
  query?: string;
  /** `undefined` while the search is running. */
  count?: number;
  /** True if `count` covers only the first page of the results. */
  hasMore?: boolean;
}

const PAUSE_MS = 800;

/** Announces the number of results to screen readers, once the user has stopped typing. */
export function FoundCount({ query = '', count, hasMore = false }: FoundCountProps) {
  const formatMessage = useFormatMessage();
  const [told, setTold] = useState('');
  const tell = useEffectEvent(() => {
    setTold(query && count !== undefined ? formatMessage({ id: hasMore ? '_common.foundMore' : '_common.found' }, { count, query }) : '');
  });
  const isFound = count !== undefined;
  useEffect(() => {
    const timer = setTimeout(() => {
      tell();
    }, PAUSE_MS);
    return () => clearTimeout(timer);
  }, [query, isFound]);
  return <ScreenReaderText aria-live="polite">{told}</ScreenReaderText>;
}
