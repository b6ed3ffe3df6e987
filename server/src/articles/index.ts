import { type Context, Hono } from 'hono';

import { type ServerContext } from '../context';
import { bodyOf, shortened } from '../http/body';
import { type Reader, readerOf } from '../http/reader';
import { Refusal } from '../http/refusal';
import { type Account } from '../accounts/accountTypes';
import { toleratedBy } from '../recipes';
import { type Article, articleById } from './articles';
import { chapterPage } from './chapterPage';
import { progressOf, saveArticleProgress } from './progress';
import { ARTICLES, articleRecord, cardOf } from './records';

export { type Article, articleByName, articles } from './articles';
export { finishedArticles, progressOf, saveArticleProgress } from './progress';

/** An article as lists show it, with the user's progress. */
export const articleCard = (context: ServerContext, account: Account, article: Article, reader: Reader) =>
  cardOf(article, progressOf(context, account, article.id), reader);

function askedFor(c: Context): Article {
  const article = articleById(c.req.param('id') ?? '');
  if (!article) {
    throw new Refusal(404, { detail: 'There is no such article.' });
  }
  return article;
}

export function routes(context: ServerContext): Hono {
  const app = new Hono();

  app.get(`${ARTICLES}/:id/`, (c) => {
    const account = context.account(c);
    return c.json(
      articleRecord(askedFor(c), {
        ...readerOf(c),
        progressOf: (id) => progressOf(context, account, id),
        tolerates: toleratedBy(context, account),
      }),
    );
  });

  app.get(`${ARTICLES}/:id/chapters/:number/`, (c) => {
    context.account(c);
    const page = chapterPage(askedFor(c), Number(c.req.param('number')), readerOf(c));
    return page === null ? c.notFound() : c.html(page);
  });

  app.patch('/programmes/articles/:id/', async (c) => {
    const account = context.account(c);
    const { id } = askedFor(c);
    const { progress, rating, feedback } = await bodyOf(c);
    if (typeof progress !== 'number' || !(progress >= 0 && progress <= 1)) {
      throw new Refusal(400, { detail: 'The progress is a number from 0 to 1.' });
    }
    saveArticleProgress(context, account, id, {
      progress,
      ...(typeof rating === 'number' && rating >= 1 && rating <= 5 && { rating }),
      ...(typeof feedback === 'string' && { feedback: shortened(feedback) }),
    });
    return c.body(null, 204);
  });

  app.post('/v2/programmes/quizzes/:id/', async (c) => {
    const account = context.account(c);
    const { id } = askedFor(c);
    const { answers } = await bodyOf(c);
    if (!Array.isArray(answers) || !answers.every((answer) => typeof answer === 'boolean')) {
      throw new Refusal(400, { detail: 'The answers are a list of true and false.' });
    }
    saveArticleProgress(context, account, id, { quiz: answers.slice(0, 100) });
    return c.body(null, 204);
  });

  return app;
}
