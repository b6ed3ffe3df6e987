import { type RecipeFilterCategories, type RecipeFilterOption } from '../../../Api';

/** The server's names of the filter categories. */
export const RecipeFilterType = {
  preparationTime: 'Preparation time',
  allergies: 'Allergies',
  intolerances: 'Intolerances',
  other: 'Others',
} as const;
export type RecipeFilterType = (typeof RecipeFilterType)[keyof typeof RecipeFilterType];

/** In the order of the filters screen. */
export const filterTypes = Object.values(RecipeFilterType);

/** What the preparation time is called while none of its options is chosen. */
export const NoRestrictionPreparationTime = { id: 'recipe.filterScreen.noRestriction', defaultMessage: 'No restriction' } as const;

const isInForce = ({ is_active, is_locked }: RecipeFilterOption) => is_active || is_locked;

export const countInForce = (options: readonly RecipeFilterOption[] = []): number => options.filter(isInForce).length;

export const activeIds = (options: readonly RecipeFilterOption[] = []): number[] =>
  options.filter(({ is_active }) => is_active).map(({ id }) => id);

export const hasActiveFilters = (filters?: RecipeFilterCategories): boolean =>
  filterTypes.some((type) => countInForce(filters?.[type]) > 0);

/** Also of categories that this app doesn't know. */
export const getNumberOfActiveFilters = (filters: RecipeFilterCategories = {}): number =>
  Object.values(filters).reduce((sum, options) => sum + countInForce(options), 0);

/** As the recipe lists are asked for. */
export const reduceFilters = (options?: readonly RecipeFilterOption[]): string => activeIds(options).join(',');

const isActive = (options: readonly RecipeFilterOption[] = [], optionId: number) => options.find(({ id }) => id === optionId)?.is_active;

/**
 * The latest filters, with what the user has changed between `before` and `after`. The server takes whole lists, and another device may
 * have ticked an allergy since.
 */
export function withChanges(latest: RecipeFilterCategories, before: RecipeFilterCategories = {}, after: RecipeFilterCategories = {}) {
  const all = { ...latest };
  for (const type of filterTypes) {
    const own = after[type] ?? [];
    const changed = own.filter((option) => option.is_active !== isActive(before[type], option.id));
    if (changed.length > 0) {
      const choice = type === RecipeFilterType.preparationTime ? own : changed; // of the times only one is chosen
      all[type] = latest[type]?.map((option) => ({ ...option, is_active: isActive(choice, option.id) ?? option.is_active }));
    }
  }
  return all;
}

/** The categories that the server must be told of. */
export const changedTypes = (from: RecipeFilterCategories, to: RecipeFilterCategories): RecipeFilterType[] =>
  filterTypes.filter((type) => reduceFilters(from[type]) !== reduceFilters(to[type]));

/** The position of the preparation time's slider: 0 is no restriction, each option has the next. */
export const timePosition = (options: readonly RecipeFilterOption[] = []): number => options.findIndex(({ is_active }) => is_active) + 1;

export const withTimePosition = (options: readonly RecipeFilterOption[], position: number): RecipeFilterOption[] =>
  options.map((option, index) => ({ ...option, is_active: index === position - 1 }));

export type FilterStatus = 'active' | 'noFilters' | 'noQuestionnaire';

export function getFilterStatus(t0QuestionnaireCompleted: boolean | undefined, filters?: RecipeFilterCategories): FilterStatus {
  if (hasActiveFilters(filters)) {
    return 'active';
  }
  return t0QuestionnaireCompleted ? 'noFilters' : 'noQuestionnaire';
}
