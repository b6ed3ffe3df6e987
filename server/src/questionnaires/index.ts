import { type Context, Hono } from 'hono';

import { timeZoneOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { bodyOf } from '../http/body';
import { languageOf } from '../http/language';
import { readerOf } from '../http/reader';
import { Refusal } from '../http/refusal';
import { type Questionnaire } from './model';
import { questionnaireNamed, questionnairesFor } from './questionnaires';
import { blockRecords, questionnaireRecord } from './records';
import { reportRecord } from './reports/results';
import { reportTable } from './reports/table';
import { begin, completedIn, completedOn, save, submissionsFor, unfinishedIn } from './submissions';

export { answerForDemo } from './demoAnswers';
export { answerTable } from './reports/answers';
export { dangerHeading, dangerSignsIn } from './reports/dangerSigns';
export { resultsOf } from './reports/results';
export { writeScores } from './reports/scores';
export { reportTable } from './reports/table';
export { sampleNote } from './reports/texts';
export { completedOn } from './submissions';

/** The slug of the programme's questionnaire at a time point: 0 is the beginning, 1 to 3 are after 4, 8 and 12 weeks. */
export function questionnaireSlugAt({ metadata }: Account, timePoint: number): string {
  const all = questionnairesFor(metadata.diseases[0]);
  return (all[timePoint] ?? all[0])?.slug ?? '';
}
const entryQuestionnaireOf = (account: Account): string => questionnaireSlugAt(account, 0);

export const minutesFor = (slug: string): number => known(slug).minutes;

/** All questionnaires of the user's programme that are completed, the oldest first. */
export const completedQuestionnaires = (context: ServerContext, account: Account) =>
  completedIn(context, account, known(entryQuestionnaireOf(account)).track);

/** The questionnaires of the user's programme that were begun after the last completed one, and not finished. */
export const unfinishedQuestionnaires = (context: ServerContext, account: Account) =>
  unfinishedIn(context, account, known(entryQuestionnaireOf(account)).track);

/** When the user completed the entry questionnaire; undefined before that. */
export const entryQuestionnaireCompletedOn = (context: ServerContext, account: Account): string | undefined =>
  completedOn(context, account, entryQuestionnaireOf(account));

function known(slug = ''): Questionnaire {
  const questionnaire = questionnaireNamed(slug);
  if (!questionnaire) {
    throw new Refusal(404, { detail: 'There is no such questionnaire.' });
  }
  return questionnaire;
}

export function routes(context: ServerContext): Hono {
  const app = new Hono();
  app.get('/v4/questionnaires/questionnaire-slug/:timePoint/', (c) =>
    c.json({ questionnaire: questionnaireSlugAt(context.account(c), Number(c.req.param('timePoint'))) }),
  );
  app.get('/v2/questionnaires/submissions/', (c) => c.json(submissionsFor(context, context.account(c), languageOf(c))));
  app.get('/v2/questionnaires/blocks/', (c) => {
    context.account(c);
    return c.json({ results: blockRecords(known(c.req.query('questionnaire_slug')), languageOf(c)) });
  });

  app.get('/v2/questionnaires/:slug/', (c) => {
    context.account(c);
    return c.json(questionnaireRecord(known(c.req.param('slug')), languageOf(c)));
  });
  app.post('/v2/questionnaires/:slug/', (c) => {
    const account = context.account(c);
    const slug = c.req.param('slug');
    known(slug);
    return c.json({ id: begin(context, account, slug).id }, 201);
  });
  app.patch('/v2/questionnaires/:slug/:id/', async (c) => {
    const account = context.account(c);
    save(context, account, known(c.req.param('slug')), c.req.param('id'), await bodyOf(c));
    return c.json({});
  });

  /** All questionnaires that the user has completed in the programme to which the requested one belongs. */
  const reports = (c: Context) => {
    const account = context.account(c);
    return completedIn(context, account, known(c.req.param('slug')).track);
  };
  app.get('/v2/questionnaires/:slug/report/', (c) => {
    const all = reports(c).map((report) => reportRecord(report, languageOf(c)));
    return c.json({ track: known(c.req.param('slug')).track, reports: all });
  });
  app.get('/v2/questionnaires/:slug/report/csv/', (c) =>
    c.body(reportTable(reports(c), languageOf(c), timeZoneOf(context.account(c))), 200, { 'Content-Type': 'text/csv; charset=utf-8' }),
  );
  app.get('/v2/questionnaires/:slug/report/pdf/', async (c) => {
    const account = context.account(c);
    const all = reports(c);
    if (all.length === 0) {
      throw new Refusal(404, { detail: 'There is no report yet.' });
    }
    // Imported only when a report is requested, so that the server starts faster.
    const { reportDocument } = await import('./reports/document');
    const { nickname: name, email } = account.metadata;
    const subject = { name, email, timeZone: timeZoneOf(account), created: context.now() };
    return c.body(await reportDocument(all, subject, readerOf(c)), 200, { 'Content-Type': 'application/pdf' });
  });
  return app;
}
