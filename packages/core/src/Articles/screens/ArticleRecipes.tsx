/*
 * Resolves the route's list id in two steps: the id gives a list, and the list's recipes are
 * passed through a second hook whose result is shown as cards. Both steps can fail or be pending,
 * so one render function picks a single view from their combined state. Pressing a card opens the
 * recipe's details by its id.
 */
import { getTheme } from '@kelvo/theme';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Header } from '../../Features/HealthProgram/components';
import { PersonalizedRecipesScreenNames } from '../../Routes';
import { useInsets } from '../../UI/layouts';
import { NotFound } from '../components/NotFound';
import { OfflineWarning } from '../../UI/overlays';
import { ArticleRecipeCard, CardContentTypes } from '../reader/ArticleRecipeCard';
import { useLinkedRecipes } from '../reader/useLinkedRecipes';
import { useRecipeList } from '../reader/useRecipeList';
import { Loading } from '../../UI/loading';

/** The recipes of a list that a chapter links to. */
export function ArticleRecipes() {
  const { params } = useRoute<RouteProp<Record<string, { recipeListId?: number } | undefined>>>();
  const list = useRecipeList(params?.recipeListId);
  // The default applies when this hook returns no `retry` of its own, so a failure of either step
  // ends up in the one `retry` checked below. Until the list is there, the hook gets an empty
  // array.
  const { recipes, isLoading, retry = list.retry } = useLinkedRecipes(list.recipes ?? []);
  const navigation = useNavigation();
  const { bottom } = useInsets();
  const { colors } = getTheme();
  const renderList = () => {
    // This must come before the loading check: a list that failed to load has no recipes either
    // and would otherwise show the spinner.
    if (retry) {
      return <OfflineWarning onRetry={retry} />;
    }
    // An id without recipes means that the list is still pending. Without this part, the empty
    // array passed above could show `NotFound` too early. Without an id there is nothing to wait
    // for.
    if (isLoading || (params?.recipeListId && !list.recipes)) {
      return <Loading size="large" color={colors.primary} style={styles.page} />;
    }
    return recipes.length > 0 ? (
      <ScrollView testID="articleRecipes" contentContainerStyle={[styles.cards, { paddingBottom: bottom + 24 }]}>
        {recipes.map((content) => (
          <ArticleRecipeCard
            key={content.id}
            cardContent={{ contentType: CardContentTypes.recipe, content }}
            onCardPress={() => {
              navigation.navigate(PersonalizedRecipesScreenNames.RecipeDetails, { recipeId: content.id });
            }}
          />
        ))}
      </ScrollView>
    ) : (
      <NotFound />
    );
  };
  return (
    <View style={[styles.page, { backgroundColor: colors.white }]}>
      <Header
        title={list.name}
        onBackButtonPress={() => {
          navigation.goBack();
        }}
      />
      {renderList()}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, cards: { paddingTop: 24, gap: 16 } });
