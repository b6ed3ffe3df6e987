import { createStackNavigator } from '@react-navigation/stack';

import { LaterScreen } from '../../Later';
import { ScreenNames } from '../../Routes';
import { DEFAULT_STACK_CONFIG } from '../../UI/headers';

const Stack = createStackNavigator();

/** Support chat: the inbox and a room. */
export const ChatStackStack = () => (
  <Stack.Navigator screenOptions={DEFAULT_STACK_CONFIG} initialRouteName={ScreenNames.Chats}>
    <Stack.Screen name={ScreenNames.Chats} component={LaterScreen} />
    <Stack.Screen name={ScreenNames.Chat} component={LaterScreen} />
  </Stack.Navigator>
);
