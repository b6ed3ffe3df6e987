/*
 * Shows the support chat as a stack that starts with the inbox.
 */
import { createStackNavigator } from '@react-navigation/stack';

import { ScreenNames } from '../../Routes';
import { lazyScreens } from '../../SecureStart';
import { DEFAULT_STACK_CONFIG } from '../../UI/headers';

const Stack = createStackNavigator();
/**
 * Both screens come from one dynamic import, so the chat's code stays out of the initial load. The
 * strings below name that module's exports.
 */
const chat = lazyScreens(() => import('../../Chat/screens'));
const Chats = chat('Chats');
const Chat = chat('Chat');

/** Support chat: the inbox and a room. */
export const ChatStackStack = () => (
  <Stack.Navigator screenOptions={DEFAULT_STACK_CONFIG} initialRouteName={ScreenNames.Chats}>
    <Stack.Screen name={ScreenNames.Chats} component={Chats} />
    <Stack.Screen name={ScreenNames.Chat} component={Chat} />
  </Stack.Navigator>
);
