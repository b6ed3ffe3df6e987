import { type Context, Hono } from 'hono';

import { type ServerContext } from '../context';
import { bodyOf, numberIn, textIn } from '../http/body';

interface Feedback {
  given: { rating: number; message: string; sent: string }[];
}

export function routes(context: ServerContext): Hono {
  const app = new Hono();
  const store = async (c: Context) => {
    const { given } = context.personal<Feedback>(context.account(c), 'feedback', () => ({ given: [] }));
    const body = await bodyOf(c);
    given.push({ rating: numberIn(body, 'rating'), message: textIn(body, 'message'), sent: context.now().toISOString() });
    context.save();
    return c.json({});
  };
  app.post('/feedback/feedback/', store);
  app.post('/v1/feedback/feedback/', store);

  /** Nobody is asked for a rating here. */
  app.get('/feedback/feedback-tracker/:username/', (c) => {
    context.account(c);
    return c.json({ show_rating_modal: false });
  });
  return app;
}
