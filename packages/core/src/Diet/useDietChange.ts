import { useCallback } from 'react';
import { useDispatch } from 'react-redux';

import { dietChanged } from './dietSlice';

/**
 * Around whatever may change what the user must not eat: `await changeDiet(() => save(answers))`. It counts before, since the app may be
 * closed while it is sent; and afterwards, whatever came of it, since a list may have been fetched meanwhile, and an answer may get lost.
 */
export function useDietChange(): <Result>(change: () => Promise<Result>) => Promise<Result> {
  const dispatch = useDispatch();
  return useCallback(
    async (change) => {
      dispatch(dietChanged());
      try {
        return await change();
      } finally {
        dispatch(dietChanged());
      }
    },
    [dispatch],
  );
}
