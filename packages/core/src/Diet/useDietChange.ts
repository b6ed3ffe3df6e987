import { useCallback } from 'react';
import { useDispatch } from 'react-redux';

import { dietChanged } from './dietSlice';

/**
 * Returns a function that must wrap every request that may change what the user must not eat: `await changeDiet(() => save(answers))`. It
 * dispatches `dietChanged` before the request, because the app may be closed during it, and again afterwards, even after a failure: a list
 * may have been loaded meanwhile, and perhaps only the response got lost.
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
