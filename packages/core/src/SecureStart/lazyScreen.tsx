import { type ComponentType, lazy, Suspense } from 'react';

import { LoadingScreen } from './LoadingScreen';

/** A part of the app that is fetched when it is first shown: the launch screen doesn't wait for it. */
export function lazyScreen(load: () => Promise<ComponentType>): ComponentType {
  const Screen = lazy(async () => ({ default: await load() }));
  return function LazyScreen() {
    return (
      <Suspense fallback={<LoadingScreen />}>
        <Screen />
      </Suspense>
    );
  };
}
