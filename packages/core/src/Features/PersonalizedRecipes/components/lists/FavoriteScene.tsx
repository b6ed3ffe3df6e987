import { useMemo } from 'react';

import { useFormatMessage } from '../../../../Language';
import { useFavorites, useFavoriteToggle } from '../../hooks/useFavorites';
import { NoResults } from '../NoResults';
import { RecipeColumn } from './RecipeColumn';
import { TabError } from './TabError';

/** One tab of the favourites. A recipe that the user removes stays in the list until the next refetch, in case it was a mistake. */
export function FavoriteScene({ categoryIndex, searchTerm }: { categoryIndex: number; searchTerm: string }) {
  const formatMessage = useFormatMessage();
  const { favorites, favoritesLoading, categoriesLoading, pages, retry } = useFavorites({
    categoryIndex,
    searchTerm,
  });
  const { updateFavorite } = useFavoriteToggle();
  const recipes = useMemo(() => favorites?.map(({ recipe, is_favourite }) => ({ ...recipe, is_favourite })), [favorites]);
  if (retry) {
    return <TabError retryLoad={retry} />;
  }
  const isAwaited = !recipes && (favoritesLoading || categoriesLoading);
  return isAwaited || recipes?.length ? (
    <RecipeColumn recipes={recipes ?? []} pages={pages} updateFavorite={updateFavorite} />
  ) : (
    <NoResults text={formatMessage({ id: 'recipes.favorite.view.empty.state', defaultMessage: 'No favorites available' })} />
  );
}
