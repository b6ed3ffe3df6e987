/*
 * Shows the name of a recipe with its heart, the cooking time and the warning about avoided foods.
 * The favourite state comes in through the props, and a press only reports the wanted state to the
 * parent, so the heart changes when the parent passes a new `isFavorite`.
 */
import { getTheme } from '@kelvo/theme';
import { StyleSheet, View } from 'react-native';

import { type V2Recipe } from '../../../../Api';
import { AvoidedWarning } from '../../../../Diet';
import { useFormatMessage } from '../../../../Language';
import { Text } from '../../../../UI/text';
import { FavoriteButton } from '../FavoriteButton';

interface RecipeHeaderProps {
  recipeId: number;
  recipeName: string;
  isFavorite: boolean;
  /** In minutes, including the preparation time. */
  cookingTime: number;
  recipe: Pick<V2Recipe, 'avoided' | 'isTolerated'>;
  /**
   * `isFavorite` is the state that the user wants, not the current one.
   */
  onFavoritePress: (change: { recipeId: number; isFavorite: boolean }) => void;
}

export function RecipeHeader({ recipeId, recipeName, isFavorite, cookingTime, recipe, onFavoritePress }: RecipeHeaderProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  return (
    <View style={styles.header}>
      <View style={styles.line}>
        <Text accessibilityRole="header" style={[styles.name, { color: colors.blueBerry, fontFamily: fonts.recoletaAltMedium }]}>
          {recipeName}
        </Text>
        <FavoriteButton
          name={recipeName}
          isFavorite={isFavorite}
          onPress={() => {
            // A press on a recipe that is not a favourite sends `isFavorite: true`.
            onFavoritePress({ recipeId, isFavorite: !isFavorite });
          }}
          style={styles.heart}
        />
      </View>
      <Text style={{ color: colors.primary, fontFamily: fonts.medium }}>
        {formatMessage({ id: 'recipe.detailScreen.timeeffort', defaultMessage: 'Cooking time: {Number} minutes' }, { Number: cookingTime })}
      </Text>
      <AvoidedWarning avoided={recipe.avoided} isTolerated={recipe.isTolerated} />
    </View>
  );
}

/**
 * `heart` overrides the absolute position that `FavoriteButton` gives itself, so the heart takes
 * part in the line. The margin of -10 cancels the button's padding of 10: the drawing sits flush
 * with the edge and the touch area stays large.
 */
const styles = StyleSheet.create({
  header: { marginBottom: 24, gap: 8 },
  line: { flexDirection: 'row', justifyContent: 'space-between' },
  name: { flexShrink: 1, maxWidth: '90%', fontSize: 24, lineHeight: 32 },
  heart: { position: 'relative', alignSelf: 'flex-start', margin: -10 },
});
