import { windowSize } from './size';

/** The page draws a frame where the browser's window is much wider than a phone. */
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
 * React Native takes the browser's window for the phone's screen. From here on it finds the frame's size there,
 * in `Dimensions` and `useWindowDimensions` alike.
 */
export function installWindowFrame(): void {
  const viewport = globalThis.window?.visualViewport;
  if (viewport) {
    replaceSize(viewport, () => viewport.scale);
    replaceSize(window.screen, () => 1);
    viewport.dispatchEvent(new Event('resize')); // for what was measured before
  }
}
