import { untilFetched } from '@kelvo/platform/network';
import { type ComponentType, lazy, Suspense, useState } from 'react';

import { LoadingScreen } from './LoadingScreen';

export type LazyScreen = ComponentType & { preload: () => Promise<void> };

/**
 * A part of the app that is fetched when it is first shown, or before when `preload` is called: then it opens at once. So does one
 * that `known` has already, since it came with another.
 */
export function lazyScreen(load: () => Promise<ComponentType>, known: () => ComponentType | undefined = () => undefined): LazyScreen {
  let loaded: ComponentType | undefined;
  const fetchOnce = async () => {
    loaded ??= await load();
    return { default: loaded };
  };
  const Fetched = lazy(() => untilFetched(fetchOnce));

  function Screen() {
    // Chosen once: a screen that changed its kind while it is shown would lose what it holds.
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

/** The same for a feature: its screens are fetched together, and taken by their names. */
export function lazyScreens<Screens extends object>(load: () => Promise<Screens>) {
  let screens: Screens | undefined;
  const fetchOnce = async () => (screens ??= await load());
  return (name: { [Name in keyof Screens]: Screens[Name] extends ComponentType ? Name : never }[keyof Screens]): LazyScreen =>
    lazyScreen(
      async () => (await fetchOnce())[name] as ComponentType,
      () => screens?.[name] as ComponentType | undefined,
    );
}
