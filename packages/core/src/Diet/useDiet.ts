import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { type DietVersion } from '../Api';
import { dietCheckRequested, type WithDiet } from './dietSlice';

export interface Diet {
  /** Must be part of the query key of each list. API functions that return dishes require it as a parameter, so that it isn't forgotten. */
  version: DietVersion;
  /** Whether the list may load. After a change of the diet, this is false until the list's screen has the focus. */
  isAwaited: boolean;
}

/** Must be used by every list of foods or dishes, and by everything else that depends on what the user must not eat. */
export function useDiet(): Diet {
  const version = useSelector(({ diet }: WithDiet) => diet.version);
  const dispatch = useDispatch();
  const isFocused = useIsFocused();
  const [seen, setSeen] = useState(version);
  if (isFocused && seen !== version) {
    setSeen(version);
  }
  useEffect(() => {
    if (isFocused) {
      dispatch(dietCheckRequested());
    }
  }, [isFocused, dispatch]);
  return { version, isAwaited: seen === version };
}
