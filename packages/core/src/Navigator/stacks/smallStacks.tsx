/*
 * Defines the small stacks for the home, journal and recipes areas, with their screens written out
 * as elements instead of going through `stackScreens`. Components come from `screenOf`, except
 * that the dashboard route shows `Home`. A route's header is decided by the stack it is opened in:
 * `RecipeDetails` has a titled header here, but a hidden one in `appRoutes.tsx`.
 */
import { createStackNavigator } from '@react-navigation/stack';

import { useFormatMessage } from '../../Language';
import { PersonalizedRecipesScreenNames, ScreenNames } from '../../Routes';
import { CUSTOM_TITLE_BACK_BUTTON_CONFIG, DEFAULT_STACK_CONFIG, HIDDEN_NAV_BAR_CONFIG } from '../../UI/headers';
import { Home } from './Home';
import { screenOf } from './screens';

/**
 * All three stacks can share this object, because the navigation state belongs to each rendered
 * `Navigator`, not to the object.
 */
const Stack = createStackNavigator();

/** The home tab. */
export const DashboardStack = () => (
  <Stack.Navigator>
    <Stack.Screen name={ScreenNames.Dashboard} component={Home} options={HIDDEN_NAV_BAR_CONFIG} />
    <Stack.Screen name={ScreenNames.WebView} component={screenOf(ScreenNames.WebView)} options={HIDDEN_NAV_BAR_CONFIG} />
    <Stack.Screen name={ScreenNames.FAQ} component={screenOf(ScreenNames.FAQ)} options={HIDDEN_NAV_BAR_CONFIG} />
  </Stack.Navigator>
);

/** The journal tab. */
export const TrackingOverviewsStack = () => (
  <Stack.Navigator screenOptions={DEFAULT_STACK_CONFIG}>
    <Stack.Screen name={ScreenNames.TrackingOverviews} component={screenOf(ScreenNames.TrackingOverviews)} />
  </Stack.Navigator>
);

/** The recipes tab, and the recipes when opened from outside the tabs. */
export function PersonalizedRecipesStack() {
  const formatMessage = useFormatMessage();
  // Unlike `titled` in `stackRoutes.tsx`, this returns finished options rather than a function of
  // the context, so the title is translated on each render of the stack.
  const titled = (id: string, defaultMessage: string) =>
    CUSTOM_TITLE_BACK_BUTTON_CONFIG({ type: 'Primary', title: formatMessage({ id, defaultMessage }), backArrowStyle: 'simpleArrow' });
  // Each of these names must also be a key in `screens.ts`, or `screenOf` doesn't compile.
  const { RecipeList, RecipeDetails, IngredientDetails, FavoriteList, FoodItemDetail } = PersonalizedRecipesScreenNames;
  return (
    <Stack.Navigator screenOptions={DEFAULT_STACK_CONFIG} initialRouteName={RecipeList}>
      <Stack.Screen name={RecipeList} component={screenOf(RecipeList)} />
      <Stack.Screen name={RecipeDetails} component={screenOf(RecipeDetails)} options={titled('recipe.detailScreen.recipe', 'Recipe')} />
      <Stack.Screen
        name={IngredientDetails}
        component={screenOf(IngredientDetails)}
        options={titled('recipe.detailScreen.ingredients', 'Ingredients')}
      />
      <Stack.Screen name={FavoriteList} component={screenOf(FavoriteList)} />
      <Stack.Screen name={FoodItemDetail} component={screenOf(FoodItemDetail)} />
    </Stack.Navigator>
  );
}
