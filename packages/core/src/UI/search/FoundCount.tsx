import { useEffect, useEffectEvent, useState } from 'react';

import { useFormatMessage } from '../../Language';
import { Heard } from '../text';

interface FoundCountProps {
  query?: string;
  /** None while it is still being searched. */
  count?: number;
  /** The count is that of a first page. */
  hasMore?: boolean;
}

const PAUSE_MS = 800;

/** Tells those who don't see the list change what a search has found, once they have stopped typing. */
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
  return <Heard aria-live="polite">{told}</Heard>;
}
