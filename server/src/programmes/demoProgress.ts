import { accountByEmail, DAY_MS, demoAccounts } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { saveArticleProgress } from '../articles';
import { type ServerContext } from '../context';
import { answerForDemo, questionnaireSlugAt } from '../questionnaires';
import { markAllMilestonesSeen } from './milestones';
import { programmeOf } from './programmes';
import { isInControlGroup } from './studyQuestionnaires';

/** Lets `week` begin yesterday: the earlier weeks and half of its articles are read, and the questionnaires were answered on time. */
function bringTo(context: ServerContext, account: Account, week: number): void {
  const now = context.now().getTime();
  const beginningOf = (number: number) => now - DAY_MS - (week - number) * 7 * DAY_MS;
  for (let timePoint = 0; timePoint * 4 < week; timePoint += 1) {
    answerForDemo(context, account, questionnaireSlugAt(account, timePoint), new Date(beginningOf(timePoint * 4 + 1)).toISOString());
  }
  for (const [number, phases] of programmeOf(account)
    .weeks.slice(0, week + 1)
    .entries()) {
    const articles = phases.flatMap((phase) => phase.articles).filter(({ type }) => type !== 'questionnaire');
    const read = number < week ? articles : articles.slice(0, Math.floor(articles.length / 2));
    for (const [place, { id }] of read.entries()) {
      // The user finishes one article per hour, on the first day of the week.
      const finished = new Date(beginningOf(number) + (place + 1) * 3600_000).toISOString();
      saveArticleProgress(context, account, id, { progress: 1, finished });
    }
  }
}

/** Puts demo accounts with a finished sign-up in the middle of the programme. The study's control group has no programme. */
export function seed(context: ServerContext): void {
  for (const { email, week = 3 } of demoAccounts) {
    const account = accountByEmail(context, email);
    if (!account?.metadata.onboardingDoneOnDate) {
      continue;
    }
    if (!isInControlGroup(account)) {
      bringTo(context, account, week);
    }
    markAllMilestonesSeen(context, account);
  }
}
