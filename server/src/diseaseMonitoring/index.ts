import { Hono } from 'hono';

import { allAccounts } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { bodyOf } from '../http/body';
import { filled, listField, parseRecord, recordField, text } from '../http/fields';
import { languageOf } from '../http/language';
import { Refusal } from '../http/refusal';
import { type Answer } from './answers';
import { check, checkForDemo, dayBeforeFor, dueOn } from './checks';
import { type Questions } from './model';
import { colitis } from './questions/colitis';
import { crohn } from './questions/crohn';
import { questionRecords } from './records';

export { lastCheck, plannedCheck } from './checks';
export { type Result } from './results';

const questionsFor: Readonly<Record<string, Questions | undefined>> = { 'IBD:CD': crohn, 'IBD:UC': colitis };

function questionsOf({ metadata: { diseases } }: Account, answered?: string) {
  const disease = [answered, ...diseases].find((code) => code !== undefined && Object.hasOwn(questionsFor, code));
  const questions = disease && questionsFor[disease];
  if (!questions) {
    throw new Refusal(404, { detail: 'There is no check for this disease.' });
  }
  return { disease, questions };
}

const answer = recordField({ required: { slug: filled }, optional: {} });

/** The check of the disease activity, for people with Crohn's disease or ulcerative colitis. */
export function routes(context: ServerContext): Hono {
  const app = new Hono();
  app.get('/disease-monitoring/due/', (c) => c.json({ date: dueOn(context, context.account(c)) }));
  app.get('/disease-monitoring/questions/', (c) => {
    const account = context.account(c);
    const { disease, questions } = questionsOf(account);
    return c.json({ disease, questions: questionRecords(questions, languageOf(c), dayBeforeFor(context, account)) });
  });
  app.post('/disease-monitoring/checks/', async (c) => {
    const account = context.account(c);
    const body = await bodyOf(c);
    const { answers, disease } = parseRecord<{ answers: Answer[]; disease?: string }>(body, {
      required: { answers: listField(answer) },
      optional: { disease: text },
    });
    return c.json({ modal: check(context, account, questionsOf(account, disease).questions, answers) });
  });
  return app;
}

export function seed(context: ServerContext): void {
  for (const account of allAccounts(context)) {
    checkForDemo(context, account);
  }
}
