import { DAY_MS } from '../accounts';
import { type Article } from '../articles';
import { articleNamed } from './programmes';
import { unreadArticles, type Way } from './way';

const [beginning, end] = ['low-fodmap-in-three-steps', 'one-food-at-a-time'].map(articleNamed);
const SHORTEST_MS = 28 * DAY_MS;

/**
 * Whoever leaves out foods must not get stuck there: after some weeks, how they come back is his next step. In its turn it would
 * wait behind every article that he has skipped, and behind a questionnaire that he doesn't want.
 */
export function wayOutOfDiet(way: Way, now: Date): Article | undefined {
  const begun = Date.parse(way.finished.get(beginning?.id ?? 0) ?? '');
  return now.getTime() - begun >= SHORTEST_MS ? unreadArticles(way).find(({ id }) => id === end?.id) : undefined;
}
