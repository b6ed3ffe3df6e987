/*
 * Draws one recipe as a pressable card with a picture, a heart, the name and the avoided warning.
 * The card holds no state: a tap passes the recipe's id, or the wanted favourite value, to the
 * callbacks of the list around it, and a changed heart comes back through the `recipe` prop. The
 * image dimensions and the page padding are exported because the lists and their skeletons lay
 * themselves out with the same numbers.
 */
import { getTheme } from '@kelvo/theme';
import { memo } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { type V2Recipe } from '../../../../Api';
import { AvoidedWarning } from '../../../../Diet';
import { PlatePlaceholder } from '../../../../Images/Recipe';
import { resizedCloudinaryImage } from '../../../../UI/pictures';
import { Text } from '../../../../UI/text';
import { BlurhashImageBackground } from '../BlurhashImageBackground';
import { FavoriteButton } from '../FavoriteButton';

/**
 * Both the width of a carousel card and the width requested for its picture. A full-width card
 * requests the same 215 and scales the picture to cover its box.
 */
export const RECIPE_IMAGE_WIDTH = 215;
export const RECIPE_IMAGE_HEIGHT = 200;
/** The padding around lists of full-width cards. */
export const PAGE_PADDING = 10;

interface RecipeCardProps {
  recipe: Pick<V2Recipe, 'id' | 'name' | 'image' | 'imageBlurhash' | 'is_favourite' | 'avoided' | 'isTolerated'>;
  /**
   * Should keep its identity between renders, as should `onFavoritePress`: `memo` compares props
   * shallowly, so a new function re-renders each card.
   */
  onRecipeDetailsPress: (recipeId: number) => void;
  onFavoritePress: (change: { recipeId: number; isFavorite: boolean }) => void;
  fullWidth?: boolean;
}

/** A recipe in a list. A tap anywhere opens the recipe; for keyboards and screen readers, its name is the button. */
export const RecipeCard = memo(function RecipeCard({ recipe, onRecipeDetailsPress, onFavoritePress, fullWidth = false }: RecipeCardProps) {
  const { colors } = getTheme();
  const { id, name, image, imageBlurhash, is_favourite } = recipe;
  const open = () => {
    onRecipeDetailsPress(id);
  };
  // Shared by the picture and the placeholder, so a card without an image keeps the same height of
  // 200.
  const box = [styles.picture, { backgroundColor: colors.skeleton }];
  return (
    <Pressable testID="recipe_card" tabIndex={-1} onPress={open} style={fullWidth ? styles.wide : styles.narrow}>
      {image ? (
        <BlurhashImageBackground
          uri={resizedCloudinaryImage({ url: image, width: RECIPE_IMAGE_WIDTH })}
          blurhash={imageBlurhash}
          contentFit="cover"
          style={box}
        >
          <FavoriteButton
            name={name}
            isFavorite={is_favourite}
            onPress={() => {
              // Sends the wanted value, not a request to toggle: when `is_favourite` is true, the
              // callback gets `isFavorite: false`.
              onFavoritePress({ recipeId: id, isFavorite: !is_favourite });
            }}
          />
        </BlurhashImageBackground>
      ) : (
        <View style={[box, styles.centred]}>
          <PlatePlaceholder />
        </View>
      )}
      <Pressable role="button" onPress={open} style={styles.name}>
        <Text style={{ color: colors.darkGrey }}>{name}</Text>
      </Pressable>
      <AvoidedWarning avoided={recipe.avoided} isTolerated={recipe.isTolerated} />
    </Pressable>
  );
});

const styles = StyleSheet.create({
  narrow: { width: RECIPE_IMAGE_WIDTH, marginRight: 7 },
  wide: { alignSelf: 'stretch' },
  picture: { height: RECIPE_IMAGE_HEIGHT, borderRadius: 4, overflow: 'hidden' },
  centred: { alignItems: 'center', justifyContent: 'center' },
  name: { alignSelf: 'flex-start', paddingTop: 9 },
});
