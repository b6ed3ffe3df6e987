import { Hono } from 'hono';

import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { languageOf } from '../http/language';
import { completedOn, submissionsFor } from './submissions';

export { answerForDemo, completedOn } from './submissions';

/** At the beginning, and after 4, 8 and 12 weeks. */
const SLUGS: Readonly<Record<string, readonly [string, string, string, string]>> = {
  IBS: ['IBS-main', 'IBS-week-4', 'IBS-week-8', 'IBS-week-12'],
  IBD: ['ibd-main', 'ibd-week-4', 'ibd-week-8', 'ibd-week-12'],
  HB: ['HB-main', 'HB-week-4', 'HB-week-8', 'HB-week-12'],
};

/** The questionnaire of the account's programme at a time point, 0 to 3. */
export function questionnaireAt({ metadata }: Account, timePoint: number): string {
  const slugs = SLUGS[metadata.diseases[0]?.split(':')[0] ?? ''] ?? SLUGS.IBS;
  return slugs?.[timePoint] ?? slugs?.[0] ?? '';
}
export const entryQuestionnaireOf = (account: Account): string => questionnaireAt(account, 0);

/** When the user had answered the entry questionnaire. */
export const entryAnsweredOn = (context: ServerContext, account: Account): string | undefined =>
  completedOn(context, account, entryQuestionnaireOf(account));

export function routes(context: ServerContext): Hono {
  const app = new Hono();
  app.get('/v4/questionnaires/questionnaire-slug/:timePoint/', (c) =>
    c.json({ questionnaire: questionnaireAt(context.account(c), Number(c.req.param('timePoint'))) }),
  );
  app.get('/v2/questionnaires/submissions/', (c) => c.json(submissionsFor(context, context.account(c), languageOf(c))));
  return app;
}
