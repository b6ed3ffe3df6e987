import { nowMs } from '@kelvo/platform/clock';
import { plainStore } from '@kelvo/platform/keyValueStore';

/** This key is set from the moment the answers are sent until the user has seen the result. */
export const UNREAD_RESULT = 'diseaseMonitoringUnread';

/** Storage errors are ignored, because they must not keep the answers from being sent. */
const orNothing = () => null;

const thisRun = `unanswered ${nowMs()}`;

/**
 * Remembers that the user has not seen their result yet. The server counts a check as soon as it has the answers. So a user who closes the
 * app before the result appears would not be asked again for weeks, and might never read that they should see a doctor.
 */
export const unreadResult = {
  begin: () => plainStore.set(UNREAD_RESULT, '1').catch(orNothing),
  /** For a request without a response, which the server may still have counted. The check opens again only after the next app start. */
  postpone: () => plainStore.set(UNREAD_RESULT, thisRun).catch(orNothing),
  end: () => plainStore.remove(UNREAD_RESULT).catch(orNothing),
  isThere: async () => ![null, thisRun].includes(await plainStore.get(UNREAD_RESULT).catch(orNothing)),
};
