/*
 * Turns route descriptions into the `Screen` elements of a stack. `titled` and `backWithTitle`
 * return functions instead of finished options, so route lists can be constants, while
 * translations and the user's group arrive later through the context. `stackScreens` supplies that
 * context, adding the params of the opened route.
 */
import { getTheme } from '@kelvo/theme';
import { type createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';

import { type FormatMessage, type MessageId } from '../../Language';
import { BACK_BUTTON_CONFIG, CUSTOM_TITLE_BACK_BUTTON_CONFIG } from '../../UI/headers';
import { screenOf, type ShownRoute } from './screens';

/** The values that the header options depend on. */
interface HeaderContext {
  formatMessage: FormatMessage;
  userInControlGroup: boolean;
}

type Params = Record<string, unknown>;

/** How a stack presents a route. The route's component is listed in `screens.ts`. */
export interface StackRoute {
  name: ShownRoute;
  /**
   * Plain options suit a fixed header; the function form is for those that need the context or the
   * route's params, which may be absent.
   */
  options?: StackNavigationOptions | ((context: HeaderContext & { params?: Params }) => StackNavigationOptions);
}

/**
 * With 'by group', the control group gets 'White' and others 'Primary'. Without an `id` the title
 * is undefined.
 */
export const titled =
  (type: 'Primary' | 'White' | 'by group', id?: MessageId, defaultMessage?: string) =>
  ({ formatMessage, userInControlGroup }: HeaderContext) =>
    CUSTOM_TITLE_BACK_BUTTON_CONFIG({
      type: type === 'by group' ? (userInControlGroup ? 'White' : 'Primary') : type,
      title: id && formatMessage({ id, defaultMessage }),
    });

/**
 * The theme is read when the options are evaluated, not when the route list is built. `further`
 * comes last and can override even the title.
 */
export const backWithTitle =
  (id: MessageId, defaultMessage: string, further: StackNavigationOptions = {}) =>
  ({ formatMessage }: HeaderContext): StackNavigationOptions => ({
    ...BACK_BUTTON_CONFIG,
    title: formatMessage({ id, defaultMessage }),
    headerTitleStyle: { fontFamily: getTheme().typography.medium },
    ...further,
  });

/** The `Screen` elements of a navigator, which accepts no other children. */
export const stackScreens = (Stack: ReturnType<typeof createStackNavigator>, routes: readonly StackRoute[], context: HeaderContext) =>
  routes.map(({ name, options }) => (
    <Stack.Screen
      key={name}
      name={name}
      component={screenOf(name)}
      options={
        typeof options === 'function'
          ? ({ route }: { route: { params?: Params } }) => options({ ...context, params: route.params })
          : options
      }
    />
  ));
