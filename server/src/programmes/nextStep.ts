import { DAY_MS, daysBetween, todayOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type Article } from '../articles';
import { type ServerContext } from '../context';
import { dueQuestionnaire, findOpenQuestionnaire } from './dueQuestionnaire';
import { articleNamed } from './programmes';
import { unreadArticles, type Way } from './way';

const [beginning, end] = ['low-fodmap-in-three-steps', 'one-food-at-a-time'].map(articleNamed);
const SHORTEST_DIET_MS = 28 * DAY_MS;

/**
 * After four weeks of the low-FODMAP diet, the article on reintroducing foods comes first. In its usual place it would wait behind all
 * skipped articles, and the user would stay on the diet.
 */
function wayOutOfDiet(way: Way, now: Date): Article | undefined {
  const begun = Date.parse(way.finished.get(beginning?.id ?? 0) ?? '');
  return now.getTime() - begun >= SHORTEST_DIET_MS ? unreadArticles(way).find(({ id }) => id === end?.id) : undefined;
}

/** For this many days a new questionnaire comes before the articles. Then it comes last, so that users who don't want it can read on. */
const DAYS_IN_FRONT = 14;

/** The next step that the home screen offers; undefined when nothing is left. */
export function nextStep(context: ServerContext, account: Account, way: Way): Article | undefined {
  const [questionnaire] = dueQuestionnaire(context, account, way)?.articles ?? [];
  const today = todayOf(context, account);
  const isNew = daysBetween(findOpenQuestionnaire(context, account)?.since ?? today, today) < DAYS_IN_FRONT;
  const [article] = unreadArticles(way);
  return wayOutOfDiet(way, context.now()) ?? (isNew ? (questionnaire ?? article) : (article ?? questionnaire));
}
