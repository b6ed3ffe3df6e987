import { type Context, Hono } from 'hono';

import { accountByEmail } from '../accounts';
import { type ServerContext } from '../context';
import { bodyOf, numberIn, shortened, textIn } from '../http/body';

interface Feedback {
  given: { rating: number; message: string; sent: string }[];
  /** Whether the app should ask for a rating. Becomes false once the app has reported the outcome. */
  isDue?: boolean;
}

/** Far more than the app ever sends. The list needs a limit, because each request that uses it compares it as a whole. */
const MOST_KEPT = 50;

const noFeedback = (): Feedback => ({ given: [] });

export function routes(context: ServerContext): Hono {
  const app = new Hono();
  const feedbackOf = (c: Context) => context.personal<Feedback>(context.account(c), 'feedback', noFeedback);
  const store = async (c: Context) => {
    const { given } = feedbackOf(c);
    const body = await bodyOf(c);
    given.push({ rating: numberIn(body, 'rating'), message: shortened(textIn(body, 'message')), sent: context.now().toISOString() });
    given.splice(0, given.length - MOST_KEPT);
    return c.json({});
  };
  app.post('/feedback/feedback/', store);
  app.post('/v1/feedback/feedback/', store);

  app.get('/feedback/feedback-tracker/:username/', (c) => c.json({ show_rating_modal: feedbackOf(c).isDue === true }));
  /** The user has rated the app, or doesn't want to. */
  app.post('/feedback/feedback-tracker/', (c) => {
    feedbackOf(c).isDue = false;
    return c.json({});
  });
  return app;
}

/** Lets the app ask for a rating on one of the demo accounts. */
export function seed(context: ServerContext): void {
  const account = accountByEmail(context, 'paul@kelvo.example');
  if (account) {
    context.personal<Feedback>(account, 'feedback', noFeedback).isDue = true;
  }
}
