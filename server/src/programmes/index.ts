import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { languageOf } from '../http/language';
import { pageOf } from '../http/paging';
import { studyQuestionnaires } from './studyQuestionnaires';

/** The programmes have no content yet: empty lists, nothing to suggest and no milestone due. */
export function routes(context: ServerContext): Hono {
  const app = new Hono();
  for (const list of ['/v2/programmes/', '/v2/programmes/modules/', '/v2/programmes/goal-templates/']) {
    app.get(list, (c) => {
      context.account(c);
      return c.json(pageOf(c, []));
    });
  }
  for (const version of ['v2', 'v3']) {
    app.get(`/${version}/programmes/:programme/state/`, (c) => {
      context.account(c);
      return c.json({ past: [], current: { modulePhases: [], modules: [] }, hiddenArticles: [] });
    });
  }
  app.get('/v2/programmes/:programme/suggested-article/', (c) => {
    context.account(c);
    return c.json({ detail: 'Nothing to suggest.' }, 404);
  });
  app.get('/v2/programmes/:programme/terminator-status/', (c) => {
    context.account(c);
    return c.json({ t0Completed: false, displayT0Date: null });
  });
  app.get('/v3/programmes/user-modal/', (c) => {
    context.account(c);
    return c.json({});
  });
  app.get('/v3/programmes/:programme/questionnaires-article/', (c) =>
    c.json(studyQuestionnaires(context.account(c), context.now(), languageOf(c))),
  );
  return app;
}
