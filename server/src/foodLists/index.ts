import { type Context, Hono } from 'hono';

import { type Account } from '../accounts/accountTypes';
import { articles } from '../articles';
import { type ServerContext } from '../context';
import { foods, tags } from '../food';
import { bodyOf } from '../http/body';
import { listField, parseRecord, wholeNumber } from '../http/fields';
import { pageOf } from '../http/paging';
import { Refusal } from '../http/refusal';

interface Configuration {
  /** Foods with one of these tags are left out of the list. */
  hiddenTags: number[];
}

interface Kept extends Partial<Configuration> {
  /**
   * The user's allergens when the app last loaded the configuration. Allergens that were added later are hidden in addition to
   * `hiddenTags`, because the user could not consider them when choosing those.
   */
  seen?: number[];
}

/** The ratings of all foods. The app already has their names and pictures. */
const ratings = foods.map(({ id, tolerance }) => ({ id, ...tolerance }));

/** Cross-allergies are left out: the user may tolerate foods that are only related to an allergen, so these are marked, not hidden. */
const avoidedTags = ({ metadata }: Account): number[] =>
  metadata.allergies.flatMap((word) => (tags[word]?.filter === 'crossAllergies' ? [] : (tags[word]?.id ?? [])));

function foodListOf(c: Context): string {
  const id = c.req.param('id') ?? '';
  if (!articles.some((article) => article.type === 'food_list' && String(article.id) === id)) {
    throw new Refusal(404, { detail: 'There is no such food list.' });
  }
  return id;
}

export function routes(context: ServerContext): Hono {
  const app = new Hono();
  const configurations = (account: Account) => context.personal<Record<string, Kept>>(account, 'foodLists', () => ({}));

  app.get('/v2/programmes/food-lists/:id/', (c) => {
    context.account(c);
    foodListOf(c);
    return c.json(pageOf(c, ratings));
  });

  /** Until the user chooses what to hide, the list hides the foods that they are allergic to or don't tolerate. */
  app.get('/v2/programmes/food-lists/:id/config/', (c) => {
    const account = context.account(c);
    const id = foodListOf(c);
    const { hiddenTags: chosen, seen = [] } = configurations(account)[id] ?? {};
    const avoided = avoidedTags(account);
    const hiddenTags = chosen && [...new Set([...chosen, ...avoided.filter((tag) => !seen.includes(tag))])];
    configurations(account)[id] = { hiddenTags, seen: avoided };
    return c.json<Configuration>({ hiddenTags: hiddenTags ?? avoided });
  });

  app.patch('/v2/programmes/food-lists/:id/config/', async (c) => {
    const account = context.account(c);
    const { hiddenTags } = parseRecord<Configuration>(await bodyOf(c), { required: { hiddenTags: listField(wholeNumber) }, optional: {} });
    const id = foodListOf(c);
    configurations(account)[id] = { ...configurations(account)[id], hiddenTags };
    return c.json<Configuration>({ hiddenTags });
  });

  return app;
}
