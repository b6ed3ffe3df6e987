import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';

import { PersonalizedRecipesScreenNames, ScreenNames } from '../../Routes';
import { screenOf } from './screens';
import { DashboardStack, PersonalizedRecipesStack, TrackingOverviewsStack } from './smallStacks';
import { TabBar } from './TabBar';

const Tab = createBottomTabNavigator();

/** Behind the plus button: it opens the tracking modal and never this page, except from outside the bar. */
const DumbScreen = () => null;

const tabBar = (props: BottomTabBarProps) => <TabBar {...props} />;

/** All tabs are drawn at once, so that each starts its work before it is visited. */
export const BottomTab = () => (
  <Tab.Navigator
    initialRouteName={ScreenNames.DashboardStack}
    backBehavior="initialRoute"
    tabBar={tabBar}
    screenOptions={{ headerShown: false, lazy: false }}
  >
    <Tab.Screen name={ScreenNames.DashboardStack} component={DashboardStack} />
    <Tab.Screen name={ScreenNames.TrackingOverviewsStack} component={TrackingOverviewsStack} />
    <Tab.Screen name={ScreenNames.Tracking} component={DumbScreen} />
    <Tab.Screen name={PersonalizedRecipesScreenNames.RecipeStack} component={PersonalizedRecipesStack} />
    <Tab.Screen name={ScreenNames.ProgramV2} component={screenOf(ScreenNames.ProgramV2)} />
  </Tab.Navigator>
);
