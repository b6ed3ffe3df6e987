/** The default text size of an iPhone. */
const USUAL_PX = 17;
const LARGEST = 2;

function takeOver(): void {
  const root = document.documentElement;
  const probe = document.createElement('span');
  probe.style.font = '-apple-system-body';
  root.append(probe);
  const scale = Number.parseFloat(getComputedStyle(probe).fontSize) / USUAL_PX;
  probe.remove();
  // On a Mac this font is smaller and says nothing about the user's text size.
  root.style.fontSize = scale > 1 ? `${Math.round(100 * Math.min(scale, LARGEST))}%` : '';
}

/**
 * Makes texts on an iPhone follow the text size that the user has set. Texts are measured in rem, which other browsers scale by themselves.
 * An iPhone reveals the text size to a page only through the font `-apple-system-body`.
 */
export function followTextSize(): void {
  if (globalThis.CSS?.supports('font', '-apple-system-body')) {
    takeOver();
    document.addEventListener('visibilitychange', takeOver); // the user may have just changed the text size
  }
}
