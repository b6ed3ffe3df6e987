/*
 * Sets up the navigator for the signed-in part of the app. The tabs form the first screen, and
 * `stackScreens` adds the others from `appRoutes`, given the language and whether the user is in
 * the control group. The chat provider surrounds the navigator, so all its screens can use it.
 */
import { runAfterInteractions } from '@kelvo/platform/interactions';
import { createStackNavigator } from '@react-navigation/stack';
import { useEffect } from 'react';

import { useUserGroups } from '../../Account';
import { ChatProvider } from '../../Chat';
import { useFormatMessage } from '../../Language';
import { ScreenNames } from '../../Routes';
import { movingCard } from '../../UI/headers';
import { appRoutes } from './appRoutes';
import { BottomTab } from './BottomTab';
import { TrackingModal } from './screens';
import { stackScreens } from './stackRoutes';

const Stack = createStackNavigator();

/** Everything that a signed-in user sees: the tabs, and what opens above them. */
export function AppStack() {
  const formatMessage = useFormatMessage();
  const { userInControlGroup } = useUserGroups();
  useEffect(() => {
    // Loads the tracking editor ahead of its first use, but only after running interactions.
    // Unmounting before then cancels the task.
    const { cancel } = runAfterInteractions(() => {
      TrackingModal.preload().catch(() => undefined); // fetched again when it is opened
    });
    return cancel;
  }, []);
  return (
    <ChatProvider>
      <Stack.Navigator screenOptions={{ ...movingCard, headerShown: false }}>
        <Stack.Screen name={ScreenNames.TabNavigator} component={BottomTab} options={{ gestureEnabled: false }} />
        {stackScreens(Stack, appRoutes, { formatMessage, userInControlGroup })}
      </Stack.Navigator>
    </ChatProvider>
  );
}
