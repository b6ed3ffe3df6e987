import { createStackNavigator } from '@react-navigation/stack';

import { useFormatMessage } from '../../Language';
import { LaterScreen } from '../../Later';
import { PersonalizedRecipesScreenNames, ScreenNames } from '../../Routes';
import { lazyScreen } from '../../SecureStart';
import { CUSTOM_TITLE_BACK_BUTTON_CONFIG, DEFAULT_STACK_CONFIG, HIDDEN_NAV_BAR_CONFIG } from '../../UI/headers';
import { Home } from './Home';

const Stack = createStackNavigator();
const TrackingOverviews = lazyScreen(async () => (await import('../../Overviews/screens')).TrackingOverviews);

/** The home tab. */
export const DashboardStack = () => (
  <Stack.Navigator>
    <Stack.Screen name={ScreenNames.Dashboard} component={Home} options={HIDDEN_NAV_BAR_CONFIG} />
  </Stack.Navigator>
);

/** The journal tab. */
export const TrackingOverviewsStack = () => (
  <Stack.Navigator screenOptions={DEFAULT_STACK_CONFIG}>
    <Stack.Screen name={ScreenNames.TrackingOverviews} component={TrackingOverviews} />
  </Stack.Navigator>
);

/** The recipes tab, and the recipes when opened from outside the tabs. */
export function PersonalizedRecipesStack() {
  const formatMessage = useFormatMessage();
  const titled = (id: string, defaultMessage: string) =>
    CUSTOM_TITLE_BACK_BUTTON_CONFIG({ type: 'Primary', title: formatMessage({ id, defaultMessage }), backArrowStyle: 'simpleArrow' });
  const { RecipeList, RecipeDetails, IngredientDetails, FavoriteList, FoodItemDetail } = PersonalizedRecipesScreenNames;
  return (
    <Stack.Navigator screenOptions={DEFAULT_STACK_CONFIG} initialRouteName={RecipeList}>
      <Stack.Screen name={RecipeList} component={LaterScreen} />
      <Stack.Screen name={RecipeDetails} component={LaterScreen} options={titled('recipe.detailScreen.recipe', 'Recipe')} />
      <Stack.Screen name={IngredientDetails} component={LaterScreen} options={titled('recipe.detailScreen.ingredients', 'Ingredients')} />
      <Stack.Screen name={FavoriteList} component={LaterScreen} />
      <Stack.Screen name={FoodItemDetail} component={LaterScreen} />
    </Stack.Navigator>
  );
}

/** Support chat: the inbox and a room. */
export const ChatStackStack = () => (
  <Stack.Navigator screenOptions={DEFAULT_STACK_CONFIG} initialRouteName={ScreenNames.Chats}>
    <Stack.Screen name={ScreenNames.Chats} component={LaterScreen} />
    <Stack.Screen name={ScreenNames.Chat} component={LaterScreen} />
  </Stack.Navigator>
);
