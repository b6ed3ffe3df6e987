/*
 * Loads the recipes of one subcategory and shows them in a horizontal list that fetches further
 * pages near its end. Several carousels can share a page, so each one tells the parent when its
 * first load has ended, and the parent answers with a loading flag for the whole page. The checks
 * before the carousel run in a fixed order: an error, then the skeleton, then nothing at all for a
 * subcategory without recipes.
 */
import { getTheme } from '@kelvo/theme';
import { useEffect } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { SidewaysScrollView } from '../../../../UI/lists';
import { Text } from '../../../../UI/text';
import { useFavoriteToggle } from '../../hooks/useFavorites';
import { useNextPage } from '../../hooks/useNextPage';
import { useSubcategoryRecipes } from '../../hooks/useRecipeList';
import { useRecipeListNavigation } from '../../hooks/useRecipeNavigation';
import { ErrorMessage } from '../ErrorMessage';
import { PAGE_PADDING, RECIPE_IMAGE_HEIGHT, RECIPE_IMAGE_WIDTH, RecipeCard } from './RecipeCard';
import { ShimmerPlaceholder } from '../ShimmerPlaceholder';

export interface SubcategoryRecipesProps {
  subcategoryId: number;
  subcategoryName: string;
  /** True while any part of the page is still loading. */
  isLoadingData: boolean;
  /**
   * Keyed by subcategory id. Only `true` means that the parent still waits for it; a missing id
   * counts as not awaited.
   */
  subcategoryLoadingStates: Readonly<Record<number, boolean>>;
  onDataLoaded: (subcategoryId: number) => void;
}

/** A carousel with the recipes of one subcategory. */
export function SubcategoryRecipes({
  subcategoryId,
  subcategoryName,
  isLoadingData,
  subcategoryLoadingStates,
  onDataLoaded,
}: SubcategoryRecipesProps) {
  const { fonts } = getTheme();
  const { onRecipeDetailsOpen } = useRecipeListNavigation();
  const { updateFavorite } = useFavoriteToggle();
  const { recipes, isFetching, pages, retry } = useSubcategoryRecipes({ subcategoryId });
  const growing = useNextPage(pages, true);

  // The load has ended when there are recipes, when a retry is offered or when no request is
  // running. Recipes that are already at hand settle it even during a refetch.
  const isSettled = Boolean(recipes) || Boolean(retry) || !isFetching;
  const isAwaited = subcategoryLoadingStates[subcategoryId] === true;
  // Notifies the parent in an effect, because its state must not change during a render. It stands
  // above the early returns so that errors and empty results are reported too; otherwise the page
  // would stay in its loading state. Once the entry is no longer `true`, `isAwaited` prevents
  // another report.
  useEffect(() => {
    if (isAwaited && isSettled) {
      onDataLoaded(subcategoryId);
    }
  }, [isAwaited, isSettled, onDataLoaded, subcategoryId]);

  if (retry) {
    return <ErrorMessage retryLoad={retry} />;
  }
  // Undefined `recipes` keep the skeleton while any part of the page loads, even if this request
  // has ended. An empty array does not: it renders nothing at once.
  if (!recipes && isLoadingData) {
    return <CarouselSkeleton />;
  }
  if (!recipes || recipes.length === 0) {
    return null;
  }
  return (
    <View testID={`subcategory_${subcategoryId}`} style={styles.carousel}>
      <Text accessibilityRole="header" style={{ fontFamily: fonts.semibold }}>
        {subcategoryName}
      </Text>
      <FlatList
        horizontal
        data={recipes}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => <RecipeCard recipe={item} onRecipeDetailsPress={onRecipeDetailsOpen} onFavoritePress={updateFavorite} />}
        renderScrollComponent={(props) => <SidewaysScrollView {...props} />}
        style={styles.row}
        contentContainerStyle={styles.cards}
        {...growing}
      />
    </View>
  );
}

const CarouselSkeleton = () => (
  <View style={styles.carousel}>
    <ShimmerPlaceholder style={styles.titleSkeleton} />
    <View style={styles.cardSkeletons}>
      <ShimmerPlaceholder style={styles.cardSkeleton} />
      <ShimmerPlaceholder style={styles.cardSkeleton} />
    </View>
  </View>
);

/**
 * `row` moves the list 10 to the left and `cards` pads its content by the same 10, so the first
 * card lines up with the title.
 */
const styles = StyleSheet.create({
  carousel: { marginBottom: 24, gap: 12 },
  // Extends the carousel to the edges of the screen.
  row: { marginHorizontal: -PAGE_PADDING },
  cards: { paddingLeft: PAGE_PADDING },
  titleSkeleton: { height: 16, marginVertical: 4, width: RECIPE_IMAGE_WIDTH * 0.8, borderRadius: 4 },
  cardSkeletons: { flexDirection: 'row', gap: 7, overflow: 'hidden', paddingBottom: 33 },
  cardSkeleton: { width: RECIPE_IMAGE_WIDTH, height: RECIPE_IMAGE_HEIGHT, borderRadius: 4 },
});
