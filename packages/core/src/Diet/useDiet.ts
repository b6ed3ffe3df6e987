import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { type DietVersion } from '../Api';
import { dietAsked, type WithDiet } from './dietSlice';

export interface Diet {
  /** Belongs into the key under which a list is kept. The calls that give dishes ask for it, so that nobody forgets. */
  version: DietVersion;
  /** False for a list that has not been looked at since the last change: it asks for nothing yet. */
  isAwaited: boolean;
}

/** For each list of foods or dishes, and what else depends on what the user must not eat. */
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
      dispatch(dietAsked());
    }
  }, [isFocused, dispatch]);
  return { version, isAwaited: seen === version };
}
