/*
 * Chooses what one tab shows: an error with a retry, a notice about missing results, or the recipe
 * column. The filter status and the carousels go into the column's header, so they scroll with the
 * recipes. The carousels' loading states are combined with `isLoading` into one flag for all of
 * them. The custom `memo` comparison looks only at the new `isSelected`: a selected tab re-renders
 * whenever its parent does, and the others keep the props they last rendered with.
 */
import { memo } from 'react';

import { type RecipeFilterCategories, type V2Recipe } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { type CategoryWithChildren } from '../../hooks/useCategories';
import { useFavoriteToggle } from '../../hooks/useFavorites';
import { type Pages } from '../../hooks/useNextPage';
import { useSubcategoryLoadingStatus } from '../../hooks/useSubcategoryLoadingStatus';
import { FilterStatus } from './FilterStatus';
import { NoResults } from '../NoResults';
import { RecipeCategorySections } from './RecipeCategorySections';
import { RecipeColumn } from './RecipeColumn';
import { TabError } from './TabError';

interface TabSceneProps {
  /** A tab that is not selected does not re-render, because `recipesFromCategory` belongs to the selected tab. */
  isSelected: boolean;
  selectedCategory?: CategoryWithChildren;
  /**
   * Defaults to an empty array, which `RecipeColumn` shows as skeletons, so it can be left out
   * while the list is loading.
   */
  recipesFromCategory?: readonly V2Recipe[];
  /**
   * An empty term shows the carousels above the list; any other term hides them and leaves only
   * the list.
   */
  searchTerm: string;
  /** True when the search or the user's filters leave no recipes. */
  noItemsToRender: boolean;
  isLoading: boolean;
  /**
   * `undefined` leaves out the filter status, but `false` still shows it, because the check
   * compares with `undefined`. Without `filters` it is left out as well.
   */
  t0Completed?: boolean;
  filters?: RecipeFilterCategories;
  pages: Pages;
  /** Set only when the list could not be loaded. */
  retry?: () => void;
}

/** The content of one tab of the recipe screen. */
export const TabScene = memo(
  function TabScene({
    selectedCategory,
    recipesFromCategory = [],
    searchTerm,
    noItemsToRender,
    isLoading,
    t0Completed,
    filters,
    pages,
    retry,
  }: TabSceneProps) {
    const formatMessage = useFormatMessage();
    const { updateFavorite } = useFavoriteToggle();
    const { subcategoryLoadingStates, handleSubcategoryLoaded } = useSubcategoryLoadingStatus(selectedCategory);
    // The error comes before the check for missing results, so that a failed load does not look
    // like a search without matches.
    if (retry) {
      return <TabError retryLoad={retry} />;
    }
    if (noItemsToRender) {
      return <NoResults text={formatMessage({ id: 'recipes.search.view.empty.state', defaultMessage: 'No results available' })} />;
    }
    return (
      <RecipeColumn
        recipes={recipesFromCategory}
        pages={pages}
        updateFavorite={updateFavorite}
        header={
          <>
            {t0Completed !== undefined && filters && <FilterStatus t0QuestionnaireCompleted={t0Completed} filters={filters} />}
            {searchTerm === '' && selectedCategory && (
              <RecipeCategorySections
                selectedParentCategory={selectedCategory}
                isLoadingData={isLoading || Object.values(subcategoryLoadingStates).includes(true)}
                subcategoryLoadingStates={subcategoryLoadingStates}
                onDataLoaded={handleSubcategoryLoaded}
              />
            )}
          </>
        }
      />
    );
  },
  (_, after) => !after.isSelected,
);
