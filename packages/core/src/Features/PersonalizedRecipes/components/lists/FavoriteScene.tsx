import { useMemo } from 'react';

import { useFormatMessage } from '../../../../Language';
import { useFavorites, useFavoriteToggle } from '../../hooks/useFavorites';
import { NoResults } from '../NoResults';
import { RecipeColumn } from './RecipeColumn';
import { TabError } from './TabError';

/** A tab of the favourites. One that was taken out stays until the list is asked for again: the user may have slipped. */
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
