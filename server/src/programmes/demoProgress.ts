import { accountByEmail, DAY_MS, demoAccounts } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { saveArticleProgress } from '../articles';
import { type ServerContext } from '../context';
import { answerForDemo, questionnaireSlugAt } from '../questionnaires';
import { markAllMilestonesSeen } from './milestones';
import { programmeOf } from './programmes';
import { hasLeftControlGroup, isInControlGroup } from './studyQuestionnaires';
import { notesOf } from './way';

const WEEK_MS = 7 * DAY_MS;

/** Reads all articles of the past weeks and half of those of the current one. `beginning` is the time at which the first week began. */
function readSince(context: ServerContext, account: Account, beginning: number): void {
  const week = Math.floor((context.now().getTime() - beginning) / WEEK_MS) + 1;
  for (const [number, phases] of programmeOf(account)
    .weeks.slice(0, week + 1)
    .entries()) {
    const articles = phases.flatMap((phase) => phase.articles).filter(({ type }) => type !== 'questionnaire');
    const read = number < week ? articles : articles.slice(0, Math.floor(articles.length / 2));
    for (const [place, { id }] of read.entries()) {
      // The user finishes one article per hour, on the first day of the week.
      const finished = new Date(beginning + (number - 1) * WEEK_MS + (place + 1) * 3600_000).toISOString();
      saveArticleProgress(context, account, id, { progress: 1, finished });
    }
  }
}

/** Lets `week` begin yesterday, with all questionnaires answered on time. */
function bringTo(context: ServerContext, account: Account, week: number): void {
  const beginning = context.now().getTime() - DAY_MS - (week - 1) * WEEK_MS;
  for (let timePoint = 0; timePoint * 4 < week; timePoint += 1) {
    answerForDemo(context, account, questionnaireSlugAt(account, timePoint), new Date(beginning + timePoint * 4 * WEEK_MS).toISOString());
  }
  readSince(context, account, beginning);
}

/**
 * For a member of the study's control group who has the full app: the journal and the first week began with that app, twelve weeks after the
 * sign-up. The last questionnaire is unanswered, to show that the programme doesn't ask for it.
 */
function bringThroughStudy(context: ServerContext, account: Account): void {
  const beginning = Date.parse(account.metadata.onboardingDoneOnDate ?? '');
  const before = (weeks: number) => new Date(beginning - weeks * WEEK_MS).toISOString();
  account.metadata.onboardingDoneOnDate = before(12);
  for (const timePoint of [0, 1, 2]) {
    answerForDemo(context, account, questionnaireSlugAt(account, timePoint), before(12 - timePoint * 4));
  }
  notesOf(context, account).fullAppSince = before(0);
  readSince(context, account, beginning);
}

/** Puts demo accounts with a finished sign-up in the middle of the programme. The study's control group has no programme. */
export function seed(context: ServerContext): void {
  for (const { email, week = 3 } of demoAccounts) {
    const account = accountByEmail(context, email);
    if (!account?.metadata.onboardingDoneOnDate) {
      continue;
    }
    if (hasLeftControlGroup(account)) {
      bringThroughStudy(context, account);
    } else if (!isInControlGroup(account)) {
      bringTo(context, account, week);
    }
    markAllMilestonesSeen(context, account);
  }
}
