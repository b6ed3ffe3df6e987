/*
 * Draws the top bar of the recipe pages: a button on the left, the title in the middle and the
 * filter button on the right. The presses go to the parent through callbacks, while the filters
 * come from the `useRecipeFilters` hook and decide which funnel is shown. The title and the back
 * arrow are white and the bar sets no background, so it needs a coloured one behind it.
 */
import { getTheme } from '@kelvo/theme';
import { type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Favourites, FunnelOff, FunnelOn } from '../../../../Images/Recipe';
import { useFormatMessage } from '../../../../Language';
import { Button } from '../../../../UI/buttons';
import { BackArrow } from '../../../../UI/headers';
import { Text } from '../../../../UI/text';
import { useRecipeFilters } from '../../hooks/useRecipeFilters';
import { hasActiveFilters } from '../../model/recipeFilters';

interface ButtonsBarProps {
  onFilterButtonPress: () => void;
  /**
   * Not called while `onBack` is given, as its button is then not rendered.
   */
  onFavouriteButtonPress: () => void;
  /**
   * Without it, the bar shows the translated word for recipes.
   */
  title?: string;
  /** When given, a back button replaces the favourites button. */
  onBack?: () => void;
}

export function ButtonsBar({ onFilterButtonPress, onFavouriteButtonPress, title, onBack }: ButtonsBarProps) {
  const { colors, fonts } = getTheme();
  const formatMessage = useFormatMessage();
  const { filters } = useRecipeFilters();
  // A plain function that returns an element, not a component: a component defined here would be a
  // new type in each render, and React would mount its button again each time.
  const button = (testID: string, accessibilityLabel: string, onPress: () => void, mark: ReactNode) => (
    <Button testID={testID} accessibilityLabel={accessibilityLabel} onPress={onPress} style={styles.button}>
      {mark}
    </Button>
  );
  return (
    <View style={styles.bar}>
      <View style={styles.side}>
        {onBack
          ? button('back', formatMessage({ id: '_common.goBack' }), onBack, <BackArrow iconColor={colors.white} />)
          : button(
              'recipesFavorites',
              formatMessage({ id: 'articles.program.foodList.favorites', defaultMessage: 'Favorites' }),
              onFavouriteButtonPress,
              <Favourites />,
            )}
      </View>
      <Text accessibilityRole="header" numberOfLines={1} style={[styles.title, { color: colors.white, fontFamily: fonts.semibold }]}>
        {title ?? formatMessage({ id: 'recipe.topBar.Recipes', defaultMessage: 'Recipes' })}
      </Text>
      <View style={[styles.side, styles.right]}>
        {button(
          'recipesFilters',
          formatMessage({ id: 'recipe.filterScreen.filters', defaultMessage: 'Filters' }),
          onFilterButtonPress,
          hasActiveFilters(filters) ? <FunnelOn /> : <FunnelOff />,
        )}
      </View>
    </View>
  );
}

/**
 * Both sides have the same share, which keeps the title centred whatever the buttons are. A bar
 * 360 wide is split into 72, 216 and 72, so a button of 48 fits into each side.
 */
const styles = StyleSheet.create({
  bar: { height: 48, flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
  title: { flex: 3, textAlign: 'center' },
  button: { width: 48, height: 48 },
});
