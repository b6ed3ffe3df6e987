/*
 * Joins the account's epics into one list for the store.
 */
import { accountInfoEpics } from './accountInfoEpics';
import { authEpics } from './authEpics';
import { restorationEpics } from './restorationEpics';

export const accountEpics = [...authEpics, ...accountInfoEpics, ...restorationEpics] as const;
