/*
 * Combines the questionnaire status, the filters, the categories and the recipes of the selected
 * category into one page with a search field and tabs. The tab index and the search term are the
 * state kept here, and they determine which categories and recipes the hooks load. Coming back
 * into focus refreshes what may be missing or outdated. If the filters or the categories have
 * failed to load, an error replaces the whole page.
 */
import { fireEvent } from '@kelvo/analytics';
import { StackActions, useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { PersonalizedRecipesScreenNames } from '../../../Routes';
import { FoundCount } from '../../../UI/search';
import { TabView } from '../../../UI/pager';
import { useQuestionnaireStatus, useQuestionnaireT0CompletedListener } from '../../HealthProgram';
import { ErrorMessage } from '../components/ErrorMessage';
import { RecipePage } from '../components/RecipePage';
import { TabScene } from '../components/lists/TabScene';
import { TopMenu } from '../components/lists/TopMenu';
import { useCategories } from '../hooks/useCategories';
import { useFocusSteps } from '../hooks/useFocusSteps';
import { useRecipeFilters } from '../hooks/useRecipeFilters';
import { useRecipeList } from '../hooks/useRecipeList';
import { useRecipeModals } from '../hooks/useRecipeModals';

/** The recipes that match the user's filters, by category or by search term. */
export function RecipeListScreen() {
  const navigation = useNavigation();
  // A position in categoryRoutes, not the id of a category. It has to be reset whenever those
  // routes may change.
  const [categoryIndex, setCategoryIndex] = useState(0);
  const [searchTerm, setSearchTerm] = useState('');
  const { t0Completed, t0StatusLoading, refetchT0Status } = useQuestionnaireStatus();
  // The filters depend on the questionnaire, so its status is read first and passed in.
  const { filters, isLoadingFilters, retryFilters, refetchFilters } = useRecipeFilters(t0Completed);
  // The order matters: the categories turn the tab index into sectionCategoryId, which the recipe
  // list below needs. Any search term, even a single space, switches showAll on.
  const tabs = useCategories({ categoryIndex, showAll: searchTerm !== '' });
  const { categories, categoryRoutes, sectionCategoryId, categoriesLoading, retryCategories, categoriesSuccess, refetchCategories } = tabs;
  const list = useRecipeList({ sectionCategoryId, searchTerm });
  const { recipesFromCategory, recipesFromCategorySuccess, isFetching, pages } = list;
  useRecipeModals();

  // Status and categories are requested again just when they are neither there nor on their way.
  // The filters are refetched regardless, but cancelRefetch: false keeps a request that is already
  // running instead of starting it anew.
  const isFocused = useFocusSteps(() => {
    if (!t0Completed && !t0StatusLoading) {
      void refetchT0Status();
    }
    if (!categoriesSuccess && !categoriesLoading) {
      void refetchCategories();
    }
    // Another device may have changed the filters.
    void refetchFilters({ cancelRefetch: false });
  });
  // While the screen is in focus, the event is sent again when one of the listed status values
  // changes, not just on arrival.
  useEffect(() => {
    if (isFocused) {
      void fireEvent({ name: 'open_recipes' });
    }
  }, [isFocused, t0Completed, t0StatusLoading, categoriesSuccess, categoriesLoading]);
  // Completing the questionnaire brings the user back to the first screen of this stack. The
  // length check skips the action when there is nothing to pop, and the target key makes sure that
  // this stack handles it and not another navigator.
  useQuestionnaireT0CompletedListener(() => {
    if ((navigation.getState()?.routes.length ?? 0) > 1) {
      navigation.dispatch({ ...StackActions.popToTop(), target: navigation.getState()?.key });
    }
  });

  // Without filters and categories, no tab has anything to show.
  const retries = [retryFilters, retryCategories].filter((retry) => retry !== undefined);
  // Either failure is enough for the error. If both requests failed, one press retries both, and
  // if one failed, the other is left alone.
  if (retries.length > 0) {
    return <ErrorMessage retryLoad={() => retries.forEach((retry) => retry())} />;
  }

  // True for an empty list and also while there is no list at all, so the code below combines it
  // with the fetch state. During a refetch with 12 recipes present, isLoading isn't set by the
  // fetch and the recipes stay, but the count is undefined. With no recipes, a running fetch means
  // loading, and a finished successful one means that nothing was found.
  const isEmpty = !recipesFromCategory?.length;
  return (
    <RecipePage testID="recipe_list_screen">
      <TopMenu
        searchTerm={searchTerm}
        onSearchTextChange={(text) => {
          // The old index belongs to the tabs of the previous term and might point past the end of
          // the new ones. The tab view uses the term as its key, so it is remounted on each change
          // and starts at the first tab.
          setCategoryIndex(0);
          setSearchTerm(text);
          void fireEvent({ name: 'search_recipes', params: { search_term: text } });
        }}
        onFilterButtonPress={() => {
          navigation.navigate(PersonalizedRecipesScreenNames.RecipeFilters);
          void fireEvent({ name: 'open_recipe_filters' });
        }}
      />
      <FoundCount
        query={searchTerm}
        count={recipesFromCategorySuccess && !isFetching ? recipesFromCategory?.length : undefined}
        hasMore={pages.hasNextPage}
      />
      {categoryRoutes.length > 0 && (
        <TabView
          key={searchTerm}
          titles={categoryRoutes.map(({ title }) => title)}
          selected={categoryIndex}
          onSelect={setCategoryIndex}
          isSwipeable={false}
          renderPage={(tab) => (
            <TabScene
              isSelected={tab === categoryIndex}
              selectedCategory={categories?.find(({ id }) => String(id) === categoryRoutes[tab]?.key)}
              recipesFromCategory={recipesFromCategory}
              searchTerm={searchTerm}
              noItemsToRender={recipesFromCategorySuccess && !isFetching && isEmpty}
              isLoading={categoriesLoading || t0StatusLoading || isLoadingFilters || (isFetching && isEmpty)}
              t0Completed={t0Completed}
              filters={filters}
              pages={pages}
              retry={list.retry}
            />
          )}
        />
      )}
    </RecipePage>
  );
}
