import { dayIn, later, timeZoneOf, todayOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type Article } from '../articles';
import { type ServerContext } from '../context';
import { completedOn, questionnaireSlugAt } from '../questionnaires';
import { type Phase } from './programmes';
import { hasCourses } from './stages';
import { DAYS_BETWEEN, hasLeftControlGroup } from './studyQuestionnaires';
import { adjustedProgrammeStart, type Way } from './way';

/** The questions cover this many past days. The next questionnaire waits as long, or it would ask about the same days again. */
const DAYS_ASKED_ABOUT = 14;

/**
 * The day on which the questionnaire of a time point (1, 2 or 3) opens: after 4, 8 or 12 weeks, but not within `DAYS_ASKED_ABOUT` days
 * after an earlier one was answered.
 */
export function questionnaireOpeningDay(context: ServerContext, account: Account, timePoint: number, firstDay: string): string {
  const former = [1, 2]
    .filter((one) => one < timePoint)
    .flatMap((one) => completedOn(context, account, questionnaireSlugAt(account, one)) ?? []);
  const rested = former.map((answered) => later(dayIn(timeZoneOf(account), Date.parse(answered)), DAYS_ASKED_ABOUT));
  return [later(firstDay, timePoint * DAYS_BETWEEN), ...rested].toSorted().at(-1) ?? firstDay;
}

/** The newest questionnaire that has opened; undefined when there is none or it is answered. Older ones that were missed are skipped. */
export function findOpenQuestionnaire(context: ServerContext, account: Account): { timePoint: number; since: string } | undefined {
  if (hasLeftControlGroup(account)) {
    return undefined;
  }
  const firstDay = adjustedProgrammeStart(context, account);
  const openings = firstDay
    ? [3, 2, 1].map((timePoint) => ({ timePoint, since: questionnaireOpeningDay(context, account, timePoint, firstDay) }))
    : [];
  const newest = openings.find(({ since }) => since <= todayOf(context, account));
  return newest && !completedOn(context, account, questionnaireSlugAt(account, newest.timePoint)) ? newest : undefined;
}

/** A copy of the entry questionnaire's article that opens another questionnaire. Its id differs from those of all other articles. */
const leadingTo = (article: Article, slug: string, timePoint: number): Article => ({
  ...article,
  id: article.id * 1000 + timePoint,
  texts: { de: { ...article.texts.de, questionnaire: slug }, en: { ...article.texts.en, questionnaire: slug } },
});

/** The open questionnaire as a phase of the current week, where the user finds it after postponing it. Undefined when none is open. */
export function dueQuestionnaire(context: ServerContext, account: Account, { programme }: Way): Phase | undefined {
  const timePoint = findOpenQuestionnaire(context, account)?.timePoint;
  const entry = programme.weeks[0]?.find(({ module }) => module === 'entry');
  if (timePoint === undefined || !entry || hasCourses(account)) {
    return undefined;
  }
  const slug = questionnaireSlugAt(account, timePoint);
  return { ...entry, id: entry.id * 1000 + timePoint, articles: entry.articles.map((article) => leadingTo(article, slug, timePoint)) };
}
