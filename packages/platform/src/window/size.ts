export interface Size {
  width: number;
  height: number;
}

/** The size of a usual phone, for code that runs without a page. */
const phone: Size = { width: 390, height: 844 };

/** The size of the app's window. When the app is drawn in a phone frame, the size of that frame. */
export function windowSize(): Size {
  const root = globalThis.document?.getElementById('root');
  if (root && root.clientWidth > 0 && root.clientHeight > 0) {
    return { width: root.clientWidth, height: root.clientHeight };
  }
  return globalThis.window ? { width: window.innerWidth, height: window.innerHeight } : phone;
}

/** The same as `windowSize`, because the app fills the whole screen or the whole phone frame. @alias */
export const screenSize = windowSize;
