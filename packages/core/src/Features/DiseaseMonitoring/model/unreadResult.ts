import { nowMs } from '@kelvo/platform/clock';
import { plainStore } from '@kelvo/platform/keyValueStore';

/** Set from when the answers leave until their result is read. */
export const UNREAD_RESULT = 'diseaseMonitoringUnread';

/** A store that fails must not keep the answers from being sent. */
const orNothing = () => null;

const thisRun = `unanswered ${nowMs()}`;

/**
 * The server counts a check as soon as it has the answers. Who closes the app before the result shows would not be asked again for
 * weeks, and never read that he should see a doctor.
 */
export const unreadResult = {
  begin: () => plainStore.set(UNREAD_RESULT, '1').catch(orNothing),
  /** No answer came, though the server may have counted. Whoever gives up now is left alone until the next start. */
  postpone: () => plainStore.set(UNREAD_RESULT, thisRun).catch(orNothing),
  end: () => plainStore.remove(UNREAD_RESULT).catch(orNothing),
  isThere: async () => ![null, thisRun].includes(await plainStore.get(UNREAD_RESULT).catch(orNothing)),
};
