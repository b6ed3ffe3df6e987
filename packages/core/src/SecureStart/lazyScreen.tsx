import { loadWithRetry } from '@kelvo/platform/network';
import { type ComponentType, lazy, Suspense, useState } from 'react';

import { LoadingScreen } from './LoadingScreen';

export type LazyScreen = ComponentType & { preload: () => Promise<void> };

/**
 * A screen whose code is fetched when the screen is first shown, or earlier by `preload`, so that it opens at once. `known` returns the
 * component if its code has already arrived with another screen.
 */
export function lazyScreen(load: () => Promise<ComponentType>, known: () => ComponentType | undefined = () => undefined): LazyScreen {
  let loaded: ComponentType | undefined;
  const fetchOnce = async () => {
    loaded ??= await load();
    return { default: loaded };
  };
  const Fetched = lazy(() => loadWithRetry(fetchOnce));

  function Screen() {
    // Chosen once: if the component type changed while the screen is shown, React would remount it and its state would be lost.
    const [Content] = useState<ComponentType>(() => loaded ?? known() ?? Fetched);
    return (
      <Suspense fallback={<LoadingScreen />}>
        <Content />
      </Suspense>
    );
  }
  return Object.assign(Screen, {
    preload: async () => {
      await fetchOnce();
    },
  });
}

/** Like `lazyScreen`, for a feature whose screens are fetched together. Returns a function that takes the name of a screen. */
export function lazyScreens<Screens extends object>(load: () => Promise<Screens>) {
  let screens: Screens | undefined;
  const fetchOnce = async () => (screens ??= await load());
  return (name: { [Name in keyof Screens]: Screens[Name] extends ComponentType ? Name : never }[keyof Screens]): LazyScreen =>
    lazyScreen(
      async () => (await fetchOnce())[name] as ComponentType,
      () => screens?.[name] as ComponentType | undefined,
    );
}
