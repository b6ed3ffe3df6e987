import { type ComponentType } from 'react';

/** Has no effect any more. It used to change the status bar for a screen. */
export function withStatusBarChange<Props extends object>(Screen: ComponentType<Props>, _style?: string): ComponentType<Props> {
  return function ScreenWithStatusBar(props: Props) {
    return <Screen {...props} />;
  };
}
