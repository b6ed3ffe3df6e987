/** Tells React Native the size of the phone frame instead of the browser window's. */
export function installWindowFrame(): void {
  // Follows with the frame itself.
}
