import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Tag, tags } from '../food';
import { type Body } from '../http/body';
import { listField, wholeNumber } from '../http/fields';
import { type Language, type Texts } from '../http/language';
import { Refusal } from '../http/refusal';
import { contains, diets, isGentle, isRough } from './contents';
import { type Recipe } from './recipeFile';

interface Option extends Texts {
  id: number;
  allows: (recipe: Recipe) => boolean;
}

const withinMinutes = (id: number, minutes: number): Option => ({
  id,
  de: `Bis ${minutes} Minuten`,
  en: `Up to ${minutes} minutes`,
  allows: ({ workTime, cookingTime }) => workTime + cookingTime <= minutes,
});

/** One option for each tag of the filter. It hides the recipes with this tag, and has the tag's id. */
const without = (filter: Tag['filter']): Option[] =>
  Object.entries(tags)
    .filter(([, tag]) => tag.filter === filter)
    .map(([word, { id, de, en }]) => ({ id, de, en, allows: (recipe) => !contains(recipe, word) }));

/** The filters by the names that the app uses. `field` is the query parameter with the ids of the ticked options. */
const filters = {
  'Preparation time': { field: 'time_effort', options: [withinMinutes(201, 20), withinMinutes(202, 30), withinMinutes(203, 45)] },
  Allergies: { field: 'allergens', options: without('allergies') },
  Intolerances: { field: 'intolerances', options: without('intolerances') },
  Others: { field: 'others', options: diets },
} as const satisfies Record<string, { field: string; options: readonly Option[] }>;
type FilterName = keyof typeof filters;
const isFilterName = (name: unknown): name is FilterName => typeof name === 'string' && Object.hasOwn(filters, name);

const tickedBy = (context: ServerContext, account: Account) =>
  context.personal<Partial<Record<FilterName, number[]>>>(account, 'recipeFilters', () => ({}));

/** The ids of the food tags that the user has ticked as allergies or intolerances. */
function tickedTags(context: ServerContext, account: Account): number[] {
  const { Allergies = [], Intolerances = [] } = tickedBy(context, account);
  return [...Allergies, ...Intolerances];
}

export function allergiesInFilters(context: ServerContext, account: Account): string[] {
  const ticked = tickedTags(context, account);
  return Object.entries(tags).flatMap(([word, { id }]) => (ticked.includes(id) ? word : []));
}

/** The ids of the options for the user's allergies and intolerances. They can't be unticked, because such a recipe could do harm. */
const lockedFor = ({ metadata }: Account) => new Set(metadata.allergies.map((word) => tags[word]?.id));

export function filterRecords(context: ServerContext, account: Account, language: Language) {
  const [ticked, locked] = [tickedBy(context, account), lockedFor(account)];
  return Object.fromEntries(
    Object.entries(filters).map(([name, { options }]) => [
      name,
      options.map((option) => ({
        id: option.id,
        name: option[language],
        is_active: locked.has(option.id) || (ticked[name as FilterName] ?? []).includes(option.id),
        is_locked: locked.has(option.id),
      })),
    ]),
  );
}

/** Stores the ticked options of one filter. Unknown options are refused, not ignored: users rely on the filter for their allergens. */
export function tick(context: ServerContext, account: Account, { filter_category: name, active_options: ids }: Body): void {
  const chosen = listField(wholeNumber)(ids) as number[] | undefined;
  if (!isFilterName(name) || !chosen?.every((id) => filters[name].options.some((option) => option.id === id))) {
    throw new Refusal(400, { detail: 'There is no such filter.' });
  }
  tickedBy(context, account)[name] = chosen;
}

/** Returns a function that lists what the user must avoid in a recipe. */
export function avoidedBy(context: ServerContext, account: Account): (recipe: Recipe) => Texts[] {
  const avoided = new Set([...lockedFor(account), ...tickedTags(context, account)]);
  const rules = [...filters.Allergies.options, ...filters.Intolerances.options].filter(({ id }) => avoided.has(id));
  return (recipe) => rules.filter(({ allows }) => !allows(recipe));
}

/** In a flare-up only gentle recipes are suitable. After it, rough ones are still left out, because foods are reintroduced one by one. */
function suitsStage({ metadata: { groups } }: Account, recipe: Recipe): boolean {
  if (groups.includes('flare_up')) {
    return isGentle(recipe);
  }
  return !groups.includes('post_flare_up') || !isRough(recipe);
}

/** Returns a function that decides whether the user may see a recipe in lists. It applies in addition to the filters of the request. */
export function toleratedBy(context: ServerContext, account: Account): (recipe: Recipe) => boolean {
  const avoidedIn = avoidedBy(context, account);
  return (recipe) => avoidedIn(recipe).length === 0 && suitsStage(account, recipe);
}

/** Returns a function that applies the filters of the request. `valueOf` returns the value of a query parameter. */
export function wantedBy(valueOf: (field: string) => string | undefined): (recipe: Recipe) => boolean {
  const rules = Object.values(filters).flatMap(({ field, options }) => {
    const ids = (valueOf(field) ?? '').split(',');
    return options.filter(({ id }) => ids.includes(String(id)));
  });
  return (recipe) => rules.every(({ allows }) => allows(recipe));
}
