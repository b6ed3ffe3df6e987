import { type Context, Hono } from 'hono';

import { type Account } from '../accounts/accountTypes';
import { articles } from '../articles';
import { type ServerContext } from '../context';
import { foods, tags } from '../food';
import { bodyOf } from '../http/body';
import { listOf, recordFrom, wholeNumber } from '../http/fields';
import { pageOf } from '../http/paging';
import { Refusal } from '../http/refusal';

interface Configuration {
  /** Foods with one of these tags are left out of the list. */
  hiddenTags: number[];
}

interface Kept extends Partial<Configuration> {
  /** What he was allergic to when the app last asked. An allergy that came later was no part of his choice: it is hidden, too. */
  seen?: number[];
}

/** How a food list rates the foods. The app has their names and pictures already. */
const ratings = foods.map(({ id, tolerance }) => ({ id, ...tolerance }));

/** The user may well eat what is only related to an allergen: such foods are marked, not hidden. */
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

  /** Until the user chooses himself, the list leaves out what he has told us that he can't eat. */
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
    const { hiddenTags } = recordFrom<Configuration>(await bodyOf(c), { required: { hiddenTags: listOf(wholeNumber) }, optional: {} });
    const id = foodListOf(c);
    configurations(account)[id] = { ...configurations(account)[id], hiddenTags };
    return c.json<Configuration>({ hiddenTags });
  });

  return app;
}
