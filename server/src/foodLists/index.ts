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
  const configurations = (account: Account) => context.personal<Record<string, Configuration>>(account, 'foodLists', () => ({}));

  app.get('/v2/programmes/food-lists/:id/', (c) => {
    context.account(c);
    foodListOf(c);
    return c.json(pageOf(c, ratings));
  });

  /** Until the user chooses himself, the list leaves out what he has told us that he can't eat. */
  app.get('/v2/programmes/food-lists/:id/config/', (c) => {
    const account = context.account(c);
    return c.json<Configuration>(configurations(account)[foodListOf(c)] ?? { hiddenTags: avoidedTags(account) });
  });

  app.patch('/v2/programmes/food-lists/:id/config/', async (c) => {
    const account = context.account(c);
    const { hiddenTags } = recordFrom<Configuration>(await bodyOf(c), { required: { hiddenTags: listOf(wholeNumber) }, optional: {} });
    const configuration = { hiddenTags };
    configurations(account)[foodListOf(c)] = configuration;
    context.save();
    return c.json(configuration);
  });

  return app;
}
