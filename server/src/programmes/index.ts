import { Hono } from 'hono';

import { articleCard, articles } from '../articles';
import { type ServerContext } from '../context';
import { languageOf } from '../http/language';
import { pageOf } from '../http/paging';
import { readerOf } from '../http/reader';
import { hasAnsweredEntry } from '../questionnaires';
import { studyQuestionnaires } from './studyQuestionnaires';

/** The programmes have no weeks yet: empty lists, nothing to suggest and no milestone due. */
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
    return c.json({ t0Completed: hasAnsweredEntry(context.account(c)), displayT0Date: null });
  });
  app.get('/v3/programmes/user-modal/', (c) => {
    context.account(c);
    return c.json({});
  });
  // Until the weeks open them one after the other, all articles of the illness are there from the start.
  app.get('/v3/programmes/modules-toolkit/', (c) => {
    const account = context.account(c);
    const illness = account.metadata.diseases[0]?.split(':')[0];
    const own = articles.filter(({ programme }) => programme === 'all' || programme === illness);
    return c.json(
      own.map((article) => ({
        type: article.type === 'food_list' ? 'food_list' : 'article',
        article: articleCard(context, account, article, readerOf(c)),
      })),
    );
  });
  app.get('/v3/programmes/:programme/questionnaires-article/', (c) =>
    c.json(studyQuestionnaires(context.account(c), context.now(), languageOf(c))),
  );
  return app;
}
