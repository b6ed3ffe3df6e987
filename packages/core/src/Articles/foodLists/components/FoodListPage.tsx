/*
 * Frames a food list with the bar, the title, a notice about restrictions and the search field.
 * The favourites mode and the search term belong to the calling page, and changes are passed up to
 * it through callbacks. Only the children are wrapped in `FoodListGuard`, so going back, opening
 * the filters and typing remain possible while the user's filters are loading.
 */
import { getTheme } from '@kelvo/theme';
import { useNavigation } from '@react-navigation/native';
import { type StackNavigationProp } from '@react-navigation/stack';
import { type ReactNode, useCallback } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { type MessageId, useFormatMessage } from '../../../Language';
import { ScreenNames } from '../../../Routes';
import { Text } from '../../../UI/text';
import { getFoodListAllFiltersVisibleByArticleId } from '../../articlesSelectors';
import { type WithArticles } from '../../articlesSlice';
import { FoodListGuard } from './FoodListGuard';
import { FoodListHeader } from './FoodListHeader';
import { FoodSearch, type FoodSearchProps } from './FoodSearch';

export type FoodListNavigation = StackNavigationProp<Record<string, object | undefined>>;

interface FoodListPageProps extends FoodSearchProps {
  /**
   * Selects the filters to load and to edit. For 0 and negative ids the guard requests nothing and
   * shows the children at once.
   */
  articleId: number;
  title: MessageId;
  onlyFavorites: boolean;
  /**
   * Takes a function of the previous value, as the setter from `useState` does. The toggle then
   * needn't know the current value, and its callback stays stable as long as this setter does.
   */
  setOnlyFavorites: (change: (before: boolean) => boolean) => void;
  children: ReactNode;
}

/** The common layout of the pages of a food list, with favourites, filters and search. */
export function FoodListPage({ articleId, title, onlyFavorites, setOnlyFavorites, children, ...search }: FoodListPageProps) {
  const formatMessage = useFormatMessage();
  const navigation = useNavigation<FoodListNavigation>();
  const { colors } = getTheme();
  // When this is false, the notice below the title tells the user that the list has been adapted
  // to their restrictions.
  const isWhole = useSelector((state: WithArticles) => getFoodListAllFiltersVisibleByArticleId(state, articleId));
  // The `useCallback` calls among the props are hooks like any others. `FoodListHeader` must
  // therefore be rendered unconditionally, or the order of the hooks would change between renders.
  return (
    <View style={styles.page}>
      <FoodListHeader
        favoritesOpened={onlyFavorites}
        goBack={useCallback(() => {
          navigation.pop();
        }, [navigation])}
        toggleFavorites={useCallback(() => {
          setOnlyFavorites((before) => !before);
        }, [setOnlyFavorites])}
        openFilters={useCallback(() => {
          navigation.push(ScreenNames.FoodListFiltersV2, { articleId });
        }, [navigation, articleId])}
      />
      <View style={styles.titles}>
        <Text type="header2" role="heading" aria-level={1} style={styles.title}>
          {formatMessage({ id: title })}
        </Text>
        {!isWhole && (
          <Text type="small" testID="foodList_restricted" style={[styles.banner, { color: colors.primary }]}>
            {formatMessage({ id: 'articles.program.foodListFilters.updatedBasedOnYourDietaryRestrictions' })}
          </Text>
        )}
      </View>
      <FoodSearch {...search} />
      <FoodListGuard articleId={articleId}>{children}</FoodListGuard>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  titles: { paddingHorizontal: 16, paddingBottom: 4 },
  title: { lineHeight: 34 },
  banner: { fontSize: 12, lineHeight: 16, textTransform: 'uppercase' },
});
