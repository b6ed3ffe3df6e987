import { type ComponentType } from 'react';

/** Screens once changed the status bar with it; today it leaves the bar alone. */
export function withStatusBarChange<Props extends object>(Screen: ComponentType<Props>, _style?: string): ComponentType<Props> {
  return function ScreenWithStatusBar(props: Props) {
    return <Screen {...props} />;
  };
}
