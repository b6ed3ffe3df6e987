import { type Context, Hono } from 'hono';

import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { languageOf, type Texts } from '../http/language';
import { readerOf } from '../http/reader';
import { Refusal } from '../http/refusal';

/** An artificial delay, so that the app always has to wait for an export, as with a server that creates the archive first. */
const PACKING_MS = 3000;

const NO_HEALTH_ID: Texts = {
  de: 'Mit deinem Konto ist noch keine Gesundheits-ID verknüpft. Ohne sie können wir nichts in deine ePA schreiben.',
  en: 'No health ID is linked to your account yet. Without it we can’t write into your ePA.',
};

/**
 * The files that users can download or hand to a doctor. They are created for each request and never stored on the server. The
 * modules that create them are imported on demand, so that the server starts faster.
 */
export function routes(context: ServerContext): Hono {
  const app = new Hono();

  const order = (account: Account) => context.personal<{ requested?: string }>(account, 'dataExport', () => ({}));
  // The absolute value, because the clock may have been set back: an export requested "in the future" would not be ready until then.
  const age = ({ requested }: { requested?: string }) =>
    requested ? Math.abs(context.now().getTime() - Date.parse(requested)) : undefined;

  app.post('/v4/auth/data-export/request/', (c) => {
    const current = order(context.account(c));
    if ((age(current) ?? PACKING_MS) < PACKING_MS) {
      throw new Refusal(409, { detail: 'An export is being prepared already.' });
    }
    current.requested = context.now().toISOString();
    return c.json({}, 202);
  });

  app.get('/v4/auth/data-export/latest/', async (c) => {
    const account = context.account(c);
    if ((age(order(account)) ?? 0) < PACKING_MS) {
      return c.body(null, 204);
    }
    const { archiveOf } = await import('./archive');
    const { size, content } = await archiveOf(context, account, languageOf(c));
    return c.body(content, 200, { 'Content-Type': 'application/zip', 'Content-Length': String(size) });
  });

  const patientRecordReport = async (c: Context) => {
    const account = context.account(c);
    const { patientRecordReport: write } = await import('./patientRecord');
    return c.body(write(context, account, languageOf(c)), 200, { 'Content-Type': 'application/xml; charset=utf-8' });
  };
  app.get('/v4/auth/data-export/fhir/', patientRecordReport);

  /** Simulates the electronic patient record: accepts the report of every user with a linked health ID, and responds with it. */
  app.post('/v4/auth/epa-export/', (c) => {
    if (!context.account(c).healthIds?.length) {
      throw new Refusal(400, { error: NO_HEALTH_ID[languageOf(c)] });
    }
    return patientRecordReport(c);
  });

  app.get('/v2/programmes/therapy-report/pdf/', async (c) => {
    const account = context.account(c);
    const { therapyReport } = await import('./therapyReport/document');
    return c.body(await therapyReport(context, account, readerOf(c)), 200, { 'Content-Type': 'application/pdf' });
  });

  return app;
}
