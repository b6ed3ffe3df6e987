/*
 * Builds the page of one food from the food in the route parameters, the user's tolerance and the
 * local database. The tolerance becomes a set of avoided tags, which feeds the warning as well as
 * the choice of substitutes and recipes. Substitutes pass a second filter that depends on the
 * user's state of health. A touch on a substitute or recipe pushes a further page, so the user can
 * walk from food to food and back.
 */
import { type FoodItemSchema } from '@kelvo/database';
import { getTheme } from '@kelvo/theme';
import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import { useMemo } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { getProgramType, useUserGroups } from '../../Account';
import { avoidedTags, AvoidedWarning, useTolerance } from '../../Diet';
import { RuleMark } from '../../Images/Recipe';
import { useFormatMessage } from '../../Language';
import { PersonalizedRecipesScreenNames } from '../../Routes';
import { CachedImage } from '../../UI/pictures';
import { Text } from '../../UI/text';
import { AssociatedRecipesFlatList, SubstituteItemsFlatList } from '../components/foodItemLists';
import { FoodPage } from '../components/FoodPage';
import { PAGE_PADDING } from '../components/ItemRow';
import { avoidedIn, recipesWith, substitutesOf, suitsFlareUp, suitsReflux } from '../model/offers';

/**
 * The route carries the whole food, not its id, so the page can draw its name and picture without
 * a lookup.
 */
type Routes = { FoodItemDetail: { foodItem: FoodItemSchema } };

/** Shows the tags of a food, its substitutes and the recipes that contain it. */
export function FoodItemDetailScreen() {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const navigation = useNavigation();
  const { foodItem } = useRoute<RouteProp<Routes, 'FoodItemDetail'>>().params;
  // No substitutes or recipes are offered until it is known what the user must not eat.
  const { data: tolerance } = useTolerance();
  // Undefined means "not known yet" and holds everything back. An empty set means "nothing to
  // avoid" and is truthy, so users without restrictions still get their lists.
  const avoided = useMemo(() => tolerance && avoidedTags(tolerance), [tolerance]);
  const hasReflux = useSelector(getProgramType) === 'HB';
  const { userInFlareUp } = useUserGroups();
  // The flare-up is checked first because its filter is the stricter one and includes the one for
  // reflux. A food whose only tag is 13 stays in the list for reflux, but is dropped in a
  // flare-up.
  const substitutes = useMemo(() => {
    const tolerated = avoided ? substitutesOf(foodItem, avoided) : [];
    if (userInFlareUp) {
      return tolerated.filter(suitsFlareUp);
    }
    return hasReflux ? tolerated.filter(suitsReflux) : tolerated;
  }, [foodItem, avoided, hasReflux, userInFlareUp]);
  // Memoised because `recipesWith` maps all published recipes and looks up their ingredients each
  // time it is called.
  const recipes = useMemo(() => (avoided ? recipesWith(foodItem, avoided) : []), [foodItem, avoided]);
  // `push` adds a page even if the target is this same screen. The back button then returns to the
  // previous food.
  const open = (name: string, params: object) => {
    navigation.dispatch(StackActions.push(name, params));
  };
  return (
    <FoodPage testID="food_item_detail" title={formatMessage({ id: 'recipe.common.detail', defaultMessage: 'Detail' })}>
      <ScrollView contentContainerStyle={styles.content}>
        <Text accessibilityRole="header" style={[styles.name, { color: colors.grey }]}>
          {foodItem.getLocalName().toUpperCase()}
        </Text>
        <CachedImage uri={foodItem.image ?? ''} contentFit="cover" style={[styles.picture, { backgroundColor: colors.aquaHaze }]} />
        {avoided && <AvoidedWarning avoided={avoidedIn(foodItem, avoided)} style={styles.warning} />}
        <Rules foodItem={foodItem} />
        {substitutes.length > 0 && (
          <SubstituteItemsFlatList
            foods={substitutes}
            onFoodItemSubstituteCellPress={(substitute) => {
              open(PersonalizedRecipesScreenNames.FoodItemDetail, { foodItem: substitute });
            }}
            style={styles.substitutes}
          />
        )}
        {recipes.length > 0 && (
          <AssociatedRecipesFlatList
            foodItem={foodItem}
            recipes={recipes}
            onAssociatedRecipeCellPress={({ id }) => {
              // Unlike a substitute, a recipe is handed over by its id alone.
              open(PersonalizedRecipesScreenNames.RecipeDetails, { recipeId: id });
            }}
            style={styles.recipes}
          />
        )}
      </ScrollView>
    </FoodPage>
  );
}

/**
 * Lists the active rules of the food as chips with a mark. Without rules, a spacer of 16 stands in
 * for the block's margin, so that the rows below don't stick to the picture or the warning.
 */
function Rules({ foodItem }: { foodItem: FoodItemSchema }) {
  const { colors } = getTheme();
  const formatMessage = useFormatMessage();
  const rules = foodItem.getActiveRules();
  if (rules.length === 0) {
    return <View style={styles.noRules} />;
  }
  return (
    <View style={styles.rules}>
      <Text accessibilityRole="header" style={{ color: colors.darkGrey }}>
        {formatMessage({ id: 'recipe.common.details', defaultMessage: 'Details' })}
      </Text>
      <View style={styles.chips}>
        {rules.map(({ id, name }) => (
          <View key={id} style={styles.chip}>
            <Text type="small">{name}</Text>
            <RuleMark />
          </View>
        ))}
      </View>
    </View>
  );
}

/**
 * The horizontal padding must stay `PAGE_PADDING`: `ItemRow` subtracts the same value to reach the
 * edges of the screen.
 */
const styles = StyleSheet.create({
  content: { paddingHorizontal: PAGE_PADDING, paddingBottom: 62 },
  name: { marginVertical: 16, textAlign: 'center' },
  picture: { width: '100%', aspectRatio: 16 / 9, borderRadius: 3 },
  warning: { marginTop: 8 },
  rules: { marginVertical: 16, gap: 8 },
  noRules: { height: 16 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 45, rowGap: 8 },
  chip: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  substitutes: { marginBottom: 25 },
  recipes: { marginBottom: 16 },
});
