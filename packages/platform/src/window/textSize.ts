/** Of an iPhone on which nobody has set another. */
const USUAL_PX = 17;
const LARGEST = 2;

function takeOver(): void {
  const root = document.documentElement;
  const probe = document.createElement('span');
  probe.style.font = '-apple-system-body';
  root.append(probe);
  const scale = Number.parseFloat(getComputedStyle(probe).fontSize) / USUAL_PX;
  probe.remove();
  // On a Mac the font is smaller, and means nothing.
  root.style.fontSize = scale > 1 ? `${Math.round(100 * Math.min(scale, LARGEST))}%` : '';
}

/**
 * Texts are measured in rem, which other browsers let grow with the text size that the user has set. An iPhone tells a page of it by
 * this font only.
 */
export function followTextSize(): void {
  if (globalThis.CSS?.supports('font', '-apple-system-body')) {
    takeOver();
    document.addEventListener('visibilitychange', takeOver); // he may come from the settings
  }
}
