import { type Context, Hono } from 'hono';

import { type ServerContext } from '../context';
import { foodFor } from '../food';
import { requestUrl } from '../http/requestUrl';
import { bodyOf, numberIn } from '../http/body';
import { languageOf } from '../http/language';
import { pageOf } from '../http/paging';
import { readerOf } from '../http/reader';
import { Refusal } from '../http/refusal';
import { categories, categoryIdsOf } from './categories';
import { favouritesOf, setFavourite } from './favourites';
import { filterRecords, tick, toleratedBy, wantedBy } from './filters';
import { notices, markNoticeShown } from './notices';
import { type Recipe } from './recipeFile';
import { recipeById, recipes } from './recipes';
import { ingredientPlace, listRecords, recipeRecords } from './records';
import { search } from './search';

export { favouritesOf } from './favourites';
export { allergiesInFilters, toleratedBy } from './filters';
export { lists } from './lists';
export { recipeById, recipeByName } from './recipes';

const RECIPES = '/v2/recipes';
/** The id of a favourite is the id of its recipe plus this number. */
const FAVOURITES = 1000;
const favouriteRecord = (recipe: ReturnType<typeof recipeRecords>[number]) => ({
  id: FAVOURITES + recipe.id,
  is_favourite: recipe.is_favourite,
  recipe,
});

/**
 * The address of the next page. It names the recipes that were already shown instead of an offset: when the user removes favourites while
 * scrolling, the others move up, and an offset would skip some of them.
 */
function addressWithout(c: Context, shown: readonly number[]): string {
  const address = requestUrl(c);
  address.searchParams.set('shown', shown.join());
  return address.href;
}

/** The recipes that match the category and the search words of the request. */
function askedFor(c: Context, from: readonly Recipe[]): readonly Recipe[] {
  const { category_id: category, subcategory_id: subcategory, search: words } = c.req.query();
  const found = from.filter(({ kind }) => {
    const place = categoryIdsOf(kind);
    return (!category || category === String(place.category)) && (!subcategory || subcategory === String(place.subcategory));
  });
  return words?.trim() ? search(found, words, languageOf(c)) : found;
}

function recipeOf(id: number): Recipe {
  const recipe = recipeById(id);
  if (!recipe) {
    throw new Refusal(404, { detail: 'There is no such recipe.' });
  }
  return recipe;
}

export function routes(context: ServerContext): Hono {
  const app = new Hono();

  app.get(`${RECIPES}/categories/`, (c) => {
    context.account(c);
    return c.json(
      pageOf(
        c,
        categories.map(({ id, parent, [languageOf(c)]: name }) => ({ id, name, parent })),
      ),
    );
  });

  app.get(`${RECIPES}/`, (c) => {
    const account = context.account(c);
    const food = c.req.query('ingredient');
    const isTolerated = toleratedBy(context, account);
    const isWanted = wantedBy((field) => c.req.query(field));
    const holdsFood = ({ ingredients }: Recipe) => !food || ingredients.some((one) => one.food?.name[languageOf(c)] === food);
    const found = askedFor(c, recipes).filter((recipe) => isTolerated(recipe) && isWanted(recipe) && holdsFood(recipe));
    const page = pageOf(c, found);
    return c.json({ ...page, results: recipeRecords(context, account, page.results, readerOf(c)) });
  });

  app.get(`${RECIPES}/favourites/`, (c) => {
    const account = context.account(c);
    const favourites = favouritesOf(context, account).flatMap((id) => recipeById(id) ?? []);
    const shown = c.req.query('shown')?.split(',').map(Number) ?? [];
    const left = askedFor(c, favourites).filter(({ id }) => !shown.includes(id));
    const { results, next } = pageOf(c, left);
    return c.json({
      results: recipeRecords(context, account, results, readerOf(c)).map(favouriteRecord),
      next: next && addressWithout(c, [...shown, ...results.map(({ id }) => id)]),
    });
  });

  app.post(`${RECIPES}/favourites/`, async (c) => {
    const account = context.account(c);
    const body = await bodyOf(c);
    const recipe = recipeOf(numberIn(body, 'recipe_id'));
    const isFavourite = body.is_favourite;
    if (typeof isFavourite !== 'boolean') {
      throw new Refusal(400, { detail: 'A recipe is a favourite or not.' });
    }
    setFavourite(context, account, recipe.id, isFavourite);
    return c.json(recipeRecords(context, account, [recipe], readerOf(c)).map(favouriteRecord)[0]);
  });

  app.get(`${RECIPES}/filters/`, (c) => c.json(filterRecords(context, context.account(c), languageOf(c))));
  app.post(`${RECIPES}/filters/`, async (c) => {
    const account = context.account(c);
    tick(context, account, await bodyOf(c));
    return c.json(filterRecords(context, account, languageOf(c)));
  });

  app.get(`${RECIPES}/user-modal/`, (c) => c.json(notices(context, context.account(c))));
  app.post(`${RECIPES}/user-modal/`, async (c) => {
    const account = context.account(c);
    markNoticeShown(context, account, await bodyOf(c));
    return c.json(notices(context, account));
  });

  app.get(`${RECIPES}/ingredients/:id`, (c) => {
    context.account(c);
    const id = Number(c.req.param('id'));
    const { recipe, place } = ingredientPlace(id);
    const food = recipeOf(recipe).ingredients[place]?.food;
    if (!food) {
      throw new Refusal(404, { detail: 'There is no such ingredient.' });
    }
    return c.json({ id, foodItem: foodFor(c, food.id) });
  });

  app.get(`${RECIPES}/:id`, (c) => {
    const account = context.account(c);
    return c.json(recipeRecords(context, account, [recipeOf(Number(c.req.param('id')))], readerOf(c))[0]);
  });

  // Returns all lists, not only those edited since the last download: their recipes also change with the user's allergies.
  app.get('/recipes/lists/', (c) => c.json(pageOf(c, listRecords(context, context.account(c), readerOf(c)))));

  return app;
}
