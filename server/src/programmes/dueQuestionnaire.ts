import { dayIn, later, todayOf, zoneOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type Article } from '../articles';
import { type ServerContext } from '../context';
import { completedOn, questionnaireAt } from '../questionnaires';
import { type Phase } from './programmes';
import { hasCourses } from './stages';
import { firstDayOf, type Way } from './way';

const DAYS_BETWEEN = 28;
/** The questions are about these. Whoever answers late would be asked about the same days again. */
const DAYS_ASKED_ABOUT = 14;

/** The day on which a questionnaire opens: 1 to 3, after 4, 8 and 12 weeks, and not right after the one before it was answered. */
export function openingOf(context: ServerContext, account: Account, timePoint: number, firstDay: string): string {
  const former = [1, 2]
    .filter((one) => one < timePoint)
    .flatMap((one) => completedOn(context, account, questionnaireAt(account, one)) ?? []);
  const rested = former.map((answered) => later(dayIn(zoneOf(account), Date.parse(answered)), DAYS_ASKED_ABOUT));
  return [later(firstDay, timePoint * DAYS_BETWEEN), ...rested].toSorted().at(-1) ?? firstDay;
}

/** The newest one that has opened since the entry, unless it is answered. Of several that were missed it is enough. */
export function openTimePoint(context: ServerContext, account: Account): { timePoint: number; since: string } | undefined {
  const firstDay = firstDayOf(context, account);
  const openings = firstDay ? [3, 2, 1].map((timePoint) => ({ timePoint, since: openingOf(context, account, timePoint, firstDay) })) : [];
  const newest = openings.find(({ since }) => since <= todayOf(context, account));
  return newest && !completedOn(context, account, questionnaireAt(account, newest.timePoint)) ? newest : undefined;
}

/** An invitation that leads to another questionnaire. The number is one that no article of the programme has. */
const leadingTo = (article: Article, slug: string, timePoint: number): Article => ({
  ...article,
  id: article.id * 1000 + timePoint,
  texts: { de: { ...article.texts.de, questionnaire: slug }, en: { ...article.texts.en, questionnaire: slug } },
});

/**
 * The questionnaire that waits for the user, as a part of his present week: who has put it off finds it there, and as the next step,
 * until he has answered it.
 */
export function dueQuestionnaire(context: ServerContext, account: Account, { programme }: Way): Phase | undefined {
  const timePoint = openTimePoint(context, account)?.timePoint;
  const entry = programme.weeks[0]?.find(({ module }) => module === 'entry');
  if (timePoint === undefined || !entry || hasCourses(account)) {
    return undefined;
  }
  const slug = questionnaireAt(account, timePoint);
  return { ...entry, id: entry.id * 1000 + timePoint, articles: entry.articles.map((article) => leadingTo(article, slug, timePoint)) };
}
