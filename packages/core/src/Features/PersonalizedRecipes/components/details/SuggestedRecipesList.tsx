/*
 * Shows suggested recipes as a row of small cards that scrolls sideways, or a message if there are
 * none. A press passes the id of the recipe to the parent, which decides what to open.
 */
import { getTheme, SCREEN_WIDTH } from '@kelvo/theme';
import { FlatList, StyleSheet, type TextStyle } from 'react-native';

import { type V2Recipe } from '../../../../Api';
import { useFormatMessage } from '../../../../Language';
import { Button } from '../../../../UI/buttons';
import { SidewaysScrollView } from '../../../../UI/lists';
import { resizedCloudinaryImage, ServerImage } from '../../../../UI/pictures';
import { Text } from '../../../../UI/text';
import { NoResults } from '../NoResults';

/**
 * A quarter of the screen width, such as 90 on a screen 360 wide. The loading placeholder uses it
 * too, so both change together.
 */
export const SUGGESTION_WIDTH = SCREEN_WIDTH * 0.25;

interface SuggestedRecipesListProps {
  suggestedRecipes?: readonly V2Recipe[];
  onRecipePress: (recipeId: number) => void;
}

export function SuggestedRecipesList({ suggestedRecipes, onRecipePress }: SuggestedRecipesListProps) {
  // `spacing.md` has to match the padding of the surrounding sheet: the list grows by it on both
  // sides, and the same padding inside the row puts the first card back in line with the text.
  const { colors, fonts, spacing } = getTheme();
  const formatMessage = useFormatMessage();
  // A missing list counts as empty, so a parent that is still loading must show its placeholder
  // instead of this component.
  if (!suggestedRecipes?.length) {
    return <NoResults text={formatMessage({ id: 'recipe.common.noResults', defaultMessage: 'No results' })} />;
  }
  return (
    <FlatList
      horizontal
      testID="suggested_recipes"
      data={suggestedRecipes}
      keyExtractor={({ id }) => String(id)}
      renderScrollComponent={(props) => <SidewaysScrollView {...props} />}
      // Extends the list to the edges of the sheet.
      style={{ marginHorizontal: -spacing.md }}
      contentContainerStyle={[styles.row, { paddingHorizontal: spacing.md }]}
      renderItem={({ item: { id, name, image } }) => (
        <Button
          onPress={() => {
            onRecipePress(id);
          }}
          style={styles.recipe}
        >
          <ServerImage
            accessibilityLabel=""
            source={image ? resizedCloudinaryImage({ url: image, width: SUGGESTION_WIDTH }) : null}
            contentFit="cover"
            style={[styles.picture, { backgroundColor: colors.skeleton }]}
          />
          <Text type="small" style={[hyphenated as TextStyle, { color: colors.darkGrey, fontFamily: fonts.regular }]}>
            {name}
          </Text>
        </Button>
      )}
    />
  );
}

/** The names of German dishes can contain words that are wider than the picture. */
const hyphenated: object = { hyphens: 'auto' };

/**
 * The picture is a square as wide as its card, and a longer name wraps below it.
 */
const styles = StyleSheet.create({
  row: { gap: 10, paddingBottom: 8 },
  recipe: { width: SUGGESTION_WIDTH, alignItems: 'stretch', justifyContent: 'flex-start', gap: 8 },
  picture: { width: SUGGESTION_WIDTH, height: SUGGESTION_WIDTH, borderRadius: 8 },
});
