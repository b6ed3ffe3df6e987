import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Tag, tags } from '../food';
import { type Body } from '../http/body';
import { listOf, wholeNumber } from '../http/fields';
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

/** Options that leave out what has this tag; they have the tag's id. */
const without = (filter: Tag['filter']): Option[] =>
  Object.entries(tags)
    .filter(([, tag]) => tag.filter === filter)
    .map(([word, { id, de, en }]) => ({ id, de, en, allows: (recipe) => !contains(recipe, word) }));

/** By the names that the app knows them under, each with the field of a request that brings its ticked options. */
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

/** What the entry questionnaire has found stays ticked: a recipe with it could hurt. */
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

/** Stores the ticked options of one filter. Whoever ticks an allergen relies on it, so one that is not known is refused. */
export function tick(context: ServerContext, account: Account, { filter_category: name, active_options: ids }: Body): void {
  const chosen = listOf(wholeNumber)(ids) as number[] | undefined;
  if (!isFilterName(name) || !chosen?.every((id) => filters[name].options.some((option) => option.id === id))) {
    throw new Refusal(400, { detail: 'There is no such filter.' });
  }
  tickedBy(context, account)[name] = chosen;
}

/** What of a recipe the account's user must avoid. */
export function avoidedBy(context: ServerContext, account: Account): (recipe: Recipe) => Texts[] {
  const ticked = tickedBy(context, account);
  const avoided = new Set([...lockedFor(account), ...(ticked.Allergies ?? []), ...(ticked.Intolerances ?? [])]);
  const rules = [...filters.Allergies.options, ...filters.Intolerances.options].filter(({ id }) => avoided.has(id));
  return (recipe) => rules.filter(({ allows }) => !allows(recipe));
}

/** In a flare-up only what is gentle, and afterwards nothing rough yet: foods come back one by one. */
function suitsStage({ metadata: { groups } }: Account, recipe: Recipe): boolean {
  if (groups.includes('flare_up')) {
    return isGentle(recipe);
  }
  return !groups.includes('post_flare_up') || !isRough(recipe);
}

/** What the account's user may be shown, whatever the request asks for. */
export function toleratedBy(context: ServerContext, account: Account): (recipe: Recipe) => boolean {
  const avoidedIn = avoidedBy(context, account);
  return (recipe) => avoidedIn(recipe).length === 0 && suitsStage(account, recipe);
}

/** What the request's own filters leave; `valueOf` gives its fields. */
export function wantedBy(valueOf: (field: string) => string | undefined): (recipe: Recipe) => boolean {
  const rules = Object.values(filters).flatMap(({ field, options }) => {
    const ids = (valueOf(field) ?? '').split(',');
    return options.filter(({ id }) => ids.includes(String(id)));
  });
  return (recipe) => rules.every(({ allows }) => allows(recipe));
}
