import { getTheme } from '@kelvo/theme';
import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { ScrollView, StyleSheet, View } from 'react-native';

import { Header } from '../../Features/HealthProgram/components';
import { PersonalizedRecipesScreenNames } from '../../Routes';
import { useInsets } from '../../UI/layouts';
import { NotFound } from '../components/NotFound';
import { ArticleRecipeCard, CardContentTypes, type RecipeList } from '../reader/ArticleRecipeCard';
import { type LinkedRecipe, useLinkedRecipe } from '../reader/useLinkedRecipe';

interface Params {
  recipeList?: RecipeList;
  /** Those that the phone knows. */
  recipes?: readonly LinkedRecipe[];
}

function RecipeCard({ id, known }: { id: number; known?: LinkedRecipe }) {
  const navigation = useNavigation();
  const fetched = useLinkedRecipe(known ? undefined : id);
  const content = known ?? fetched;
  return (
    content && (
      <ArticleRecipeCard
        cardContent={{ contentType: CardContentTypes.recipe, content }}
        onCardPress={() => {
          navigation.navigate(PersonalizedRecipesScreenNames.RecipeDetails, { recipeId: id });
        }}
      />
    )
  );
}

/** The recipes that a chapter leads to. */
export function ArticleRecipes() {
  const { params = {} } = useRoute<RouteProp<Record<string, Params | undefined>>>();
  const { recipeList, recipes = [] } = params;
  const navigation = useNavigation();
  const { bottom } = useInsets();
  return (
    <View style={[styles.page, { backgroundColor: getTheme().colors.white }]}>
      <Header
        title={recipeList?.name}
        onBackButtonPress={() => {
          navigation.goBack();
        }}
      />
      {recipeList ? (
        <ScrollView testID="articleRecipes" contentContainerStyle={[styles.cards, { paddingBottom: bottom + 24 }]}>
          {recipeList.recipes.map((id, index) => (
            <RecipeCard key={index} id={id} known={recipes.find((recipe) => recipe.id === id)} />
          ))}
        </ScrollView>
      ) : (
        <NotFound />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, cards: { paddingTop: 24, gap: 16 } });
