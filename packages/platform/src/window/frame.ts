import { windowSize } from './size';

/** Whether the app is drawn in a phone frame, as it is when the browser's window is much wider than a phone. */
const isFramed = () => windowSize().width < document.documentElement.clientWidth;

function replaceSize(source: VisualViewport | Screen, scale: () => number) {
  for (const side of ['width', 'height'] as const) {
    const original = Object.getOwnPropertyDescriptor(Object.getPrototypeOf(source), side);
    Object.defineProperty(source, side, {
      configurable: true,
      get: (): unknown => (isFramed() ? windowSize()[side] / scale() : original?.get?.call(source)),
    });
  }
}

/**
 * React Native treats the browser's window as the phone's screen. After this call it gets the size of the phone frame instead, in
 * `Dimensions` and in `useWindowDimensions`.
 */
export function installWindowFrame(): void {
  const viewport = globalThis.window?.visualViewport;
  if (viewport) {
    replaceSize(viewport, () => viewport.scale);
    replaceSize(window.screen, () => 1);
    viewport.dispatchEvent(new Event('resize')); // updates what was measured before
  }
}
