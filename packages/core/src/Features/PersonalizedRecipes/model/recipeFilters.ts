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

/** The label of the preparation time while none of its options is selected. */
export const NoRestrictionPreparationTime = { id: 'recipe.filterScreen.noRestriction', defaultMessage: 'No restriction' } as const;

const isInForce = ({ is_active, is_locked }: RecipeFilterOption) => is_active || is_locked;

export const countInForce = (options: readonly RecipeFilterOption[] = []): number => options.filter(isInForce).length;

export const activeIds = (options: readonly RecipeFilterOption[] = []): number[] =>
  options.filter(({ is_active }) => is_active).map(({ id }) => id);

export const hasActiveFilters = (filters?: RecipeFilterCategories): boolean =>
  filterTypes.some((type) => countInForce(filters?.[type]) > 0);

/** Includes categories that this app doesn't know. */
export const getNumberOfActiveFilters = (filters: RecipeFilterCategories = {}): number =>
  Object.values(filters).reduce((sum, options) => sum + countInForce(options), 0);

/** The ids of the active options, in the format that the requests for recipe lists need. */
export const reduceFilters = (options?: readonly RecipeFilterOption[]): string => activeIds(options).join(',');

const isActive = (options: readonly RecipeFilterOption[] = [], optionId: number) => options.find(({ id }) => id === optionId)?.is_active;

/**
 * Applies the changes that the user has made between `before` and `after` to the latest filters. The server only accepts complete lists.
 * Sending `after` unchanged could remove an allergy that another device has added in the meantime.
 */
export function withChanges(latest: RecipeFilterCategories, before: RecipeFilterCategories = {}, after: RecipeFilterCategories = {}) {
  const all = { ...latest };
  for (const type of filterTypes) {
    const own = after[type] ?? [];
    const changed = own.filter((option) => option.is_active !== isActive(before[type], option.id));
    if (changed.length > 0) {
      const choice = type === RecipeFilterType.preparationTime ? own : changed; // only one preparation time can be selected
      all[type] = latest[type]?.map((option) => ({ ...option, is_active: isActive(choice, option.id) ?? option.is_active }));
    }
  }
  return all;
}

/** The categories that have changed and must be sent to the server. */
export const changedTypes = (from: RecipeFilterCategories, to: RecipeFilterCategories): RecipeFilterType[] =>
  filterTypes.filter((type) => reduceFilters(from[type]) !== reduceFilters(to[type]));

/** The position of the slider for the preparation time: 0 means no restriction, 1 the first option, and so on. */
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
