import { type Account } from '../accounts/accountTypes';
import { type Article } from '../articles';
import { type ServerContext } from '../context';
import { completedOn, questionnaireAt } from '../questionnaires';
import { type Phase } from './programmes';
import { hasCourses } from './stages';
import { type Way } from './way';

const DAYS_BETWEEN = 28;

/** The newest questionnaire that has opened since the entry: 1 to 3, after 4, 8 and 12 weeks. Of several that were missed it is enough. */
export const timePointOn = (days = 0): number => Math.min(Math.floor(days / DAYS_BETWEEN), 3);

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
export function dueQuestionnaire(context: ServerContext, account: Account, { programme, days }: Way): Phase | undefined {
  const timePoint = timePointOn(days);
  const entry = programme.weeks[0]?.find(({ module }) => module === 'entry');
  if (timePoint === 0 || !entry || hasCourses(account)) {
    return undefined;
  }
  const slug = questionnaireAt(account, timePoint);
  return completedOn(context, account, slug)
    ? undefined
    : { ...entry, id: entry.id * 1000 + timePoint, articles: entry.articles.map((article) => leadingTo(article, slug, timePoint)) };
}
