import { createStackNavigator } from '@react-navigation/stack';
import { type ComponentType } from 'react';

const Stack = createStackNavigator();
const EmptyPage = () => null;

/** A stack of screens without animations. A screen that a test only has to recognise by its name needs no component. */
export const stackOf = (screens: Record<string, ComponentType | undefined>): ComponentType =>
  function Screens() {
    return (
      <Stack.Navigator screenOptions={{ animation: 'none' }}>
        {Object.entries(screens).map(([name, component = EmptyPage]) => (
          <Stack.Screen key={name} name={name} component={component} />
        ))}
      </Stack.Navigator>
    );
  };
