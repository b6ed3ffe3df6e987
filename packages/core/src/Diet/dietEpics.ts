import { filter, map, throttleTime } from 'rxjs';

import { getUserMetadata, isAuthenticated, type WithAuth } from '../Account';
import { type AppEpic, appHasComeForeground, on } from '../Effects';
import { dietAsked } from './dietSlice';

/** A page may hold a dozen lists, and ask for them all. */
const ASKED_ONCE_MS = 3000;

/** Tells what another device has changed. Until the account answers, nothing here is known to be out of date. */
const askAccountEpic: AppEpic<WithAuth> = (actions, state) =>
  actions.pipe(
    on(dietAsked, appHasComeForeground),
    filter(() => isAuthenticated(state.value)),
    throttleTime(ASKED_ONCE_MS, undefined, { leading: true, trailing: true }), // the last one counts: he may have come back just now
    map(() => getUserMetadata()),
  );

export const dietEpics: readonly AppEpic<WithAuth>[] = [askAccountEpic];
