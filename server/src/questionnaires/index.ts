import { Hono } from 'hono';

import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';

const SLUGS: Record<string, string> = { IBS: 'IBS-main', IBD: 'ibd-main', HB: 'HB-main' };

/** The entry questionnaire of the account's programme. */
export const entryQuestionnaireOf = ({ metadata }: Account): string => SLUGS[metadata.diseases[0]?.split(':')[0] ?? ''] ?? 'IBS-main';

/** Until questionnaires can be answered here, the demo accounts have done so before. */
export const hasAnsweredEntry = ({ demo, metadata }: Account): boolean => demo === true && metadata.onboardingDoneOnDate !== null;

export function routes(context: ServerContext): Hono {
  const app = new Hono();
  app.get('/v4/questionnaires/questionnaire-slug/:timePoint/', (c) => c.json({ questionnaire: entryQuestionnaireOf(context.account(c)) }));
  return app;
}
