import { Hono } from 'hono';

import { type ServerContext } from '../context';
import { insightRoutes } from './insightRoutes';
import { journalRoutes } from './journalRoutes';

export { seed } from './demoJournal';
export { startDeletionRounds } from './deletionRounds';
export { type Entry, journalOf, keptEntries, type MealItem } from './journal';
export { removeImpossibleValue } from './journalShapes';
export { ownFoods } from './ownFoods';

export function routes(context: ServerContext): Hono {
  const app = new Hono();
  app.route('/', journalRoutes(context));
  app.route('/', insightRoutes(context));
  return app;
}
