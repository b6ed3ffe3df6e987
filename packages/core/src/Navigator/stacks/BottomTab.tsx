import { createBottomTabNavigator, type BottomTabBarProps } from '@react-navigation/bottom-tabs';

import { PersonalizedRecipesScreenNames, ScreenNames } from '../../Routes';
import { screenOf } from './screens';
import { DashboardStack, PersonalizedRecipesStack, TrackingOverviewsStack } from './smallStacks';
import { TabBar } from './TabBar';

const Tab = createBottomTabNavigator();

/** The empty page of the plus button's tab. The button opens the tracking modal instead; only other navigation can lead to this page. */
const DumbScreen = () => null;

const tabBar = (props: BottomTabBarProps) => <TabBar {...props} />;

/** All tabs are rendered at once, so that each starts loading before the user opens it. */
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
