import { whileCovered } from '../appState';

/** Touches within this time don't count: they may be the second tap of a double tap on the button. */
const HASTY_TAP_MS = 1000;

/** Resolves at the next touch of the page. An open file chooser covers the page, so a touch shows that it is closed. */
const nextTouch = () =>
  new Promise<void>((resolve) => {
    setTimeout(() => {
      window.addEventListener('pointerdown', () => resolve(), { capture: true, once: true });
    }, HASTY_TAP_MS);
  });

/** Must be called while the user's touch is still being handled: otherwise the browser doesn't open its file chooser. */
export function chooseFile(accept: string, isFromCamera: boolean): Promise<File | null> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  input.hidden = true;
  if (isFromCamera) {
    input.setAttribute('capture', 'environment');
  }
  // The input must be in the page: otherwise Safari may remove it from memory while the chooser is open.
  document.body.append(input);
  const choice = new Promise<File | null>((resolve) => {
    const answer = () => {
      resolve(input.files?.[0] ?? null);
    };
    input.addEventListener('change', answer);
    input.addEventListener('cancel', answer);
    input.click();
  }).finally(() => {
    input.remove();
  });
  // Up to iOS 16.3 there is no event when the chooser is closed without a choice. The next touch then shows that it is closed.
  void whileCovered(Promise.race([choice, nextTouch()]));
  return choice;
}
