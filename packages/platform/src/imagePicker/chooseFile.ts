import { whileCovered } from '../appState';

/** A second tap that was meant for the button. */
const HASTY_TAP_MS = 1000;

/** No touch reaches the page while a chooser lies above it. */
const nextTouch = () =>
  new Promise<void>((resolve) => {
    setTimeout(() => {
      window.addEventListener('pointerdown', () => resolve(), { capture: true, once: true });
    }, HASTY_TAP_MS);
  });

/** Must be called while the user's touch is still being handled: the browser opens its chooser for nothing else. */
export function chooseFile(accept: string, isFromCamera: boolean): Promise<File | null> {
  const input = document.createElement('input');
  input.type = 'file';
  input.accept = accept;
  input.hidden = true;
  if (isFromCamera) {
    input.setAttribute('capture', 'environment');
  }
  // In the page, or Safari may clear it away while the chooser is open.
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
  // Up to iOS 16.3 a chooser that is closed without a choice says nothing.
  void whileCovered(Promise.race([choice, nextTouch()]));
  return choice;
}
