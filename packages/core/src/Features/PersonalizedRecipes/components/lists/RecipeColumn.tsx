/*
 * Renders recipes as full-width cards in a `FlatList`, with an optional header that scrolls along
 * with them. `useNextPage` turns `pages` into scroll and layout handlers, which request the next
 * page near the end of the list. An empty `recipes` array appears as a loading skeleton, so the
 * parent has to render something else when a finished load has no results.
 */
import { type ReactElement } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { type V2Recipe } from '../../../../Api';
import { type Pages, useNextPage } from '../../hooks/useNextPage';
import { useRecipeListNavigation } from '../../hooks/useRecipeNavigation';
import { PAGE_PADDING, RECIPE_IMAGE_HEIGHT, RecipeCard } from './RecipeCard';
import { ShimmerPlaceholder } from '../ShimmerPlaceholder';

interface RecipeColumnProps {
  recipes: readonly V2Recipe[];
  header?: ReactElement;
  pages: Pages;
  updateFavorite: (change: { recipeId: number; isFavorite: boolean }) => void;
}

/**
 * Defined outside the component so that its identity stays the same; a function created in each
 * render would make React remount the separators.
 */
const Gap = () => <View style={styles.gap} />;

/** A vertical list of recipes that loads more while the user scrolls. */
export function RecipeColumn({ recipes, header, pages, updateFavorite }: RecipeColumnProps) {
  const { onRecipeDetailsOpen } = useRecipeListNavigation();
  const growing = useNextPage(pages);
  return (
    <FlatList
      testID="recipe_list"
      data={recipes}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => (
        <RecipeCard fullWidth recipe={item} onRecipeDetailsPress={onRecipeDetailsOpen} onFavoritePress={updateFavorite} />
      )}
      ListHeaderComponent={header}
      ListEmptyComponent={RecipeColumnSkeleton}
      ItemSeparatorComponent={Gap}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={styles.content}
      {...growing}
    />
  );
}

/**
 * Repeats the measures of the real cards, a picture height of 200, 9 above the name and 20 between
 * cards, so that little moves when the recipes arrive.
 */
const RecipeColumnSkeleton = () => (
  <View testID="recipes_loading" style={styles.skeletons}>
    {[1, 2].map((card) => (
      <View key={card} style={styles.card}>
        <ShimmerPlaceholder style={styles.picture} />
        <ShimmerPlaceholder style={styles.name} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  content: { padding: PAGE_PADDING },
  gap: { height: 20 },
  skeletons: { gap: 20 },
  card: { gap: 9 },
  picture: { height: RECIPE_IMAGE_HEIGHT, borderRadius: 4 },
  name: { width: '40%', height: 16, borderRadius: 4, marginVertical: 4 },
});
