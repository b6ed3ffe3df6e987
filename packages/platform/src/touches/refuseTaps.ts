/** How long taps are ignored. A double tap is over by then, and nobody can read new content faster than that. */
const PAUSE_MS = 400;

/** Puts the cover above everything in the page, including dialogs. */
const look = 'position:fixed;inset:0;z-index:2147483647';

/** The present covers, by the element that they cover. When taps are refused again, the present cover stays longer. */
const covers = new Map<Element, { cover: HTMLElement; timer: ReturnType<typeof setTimeout> }>();

/** Keeps the focus where it is. Otherwise the phone's keyboard would close, and a dialog would lose the focus on its harmless button. */
const keepFocus = (event: Event) => {
  event.preventDefault();
};

/**
 * Places the cover exactly over the area. The cover's own position is measured first, because a page that is drawn in a phone frame doesn't
 * begin at the window's edge.
 */
function fit(cover: HTMLElement, area: Element) {
  const place = area.getBoundingClientRect();
  const whole = cover.getBoundingClientRect();
  const { style } = cover;
  style.inset = 'auto';
  style.left = `${place.left - whole.left}px`;
  style.top = `${place.top - whole.top}px`;
  style.width = `${place.width}px`;
  style.height = `${place.height}px`;
}

function makeCover(area: Element): HTMLElement {
  const cover = document.createElement('div');
  cover.ariaHidden = 'true';
  cover.dataset.testid = 'tap_pause';
  cover.style.cssText = look;
  cover.addEventListener('mousedown', keepFocus);
  document.body.append(cover);
  if (area !== document.body) {
    fit(cover, area);
  }
  return cover;
}

/**
 * Ignores taps for a moment after the screen has changed, because they were meant for what was there before. Affects the whole window, or
 * only `area` when given. The keyboard and screen readers still reach what lies below the cover.
 */
export function refuseTaps(area?: unknown): void {
  if (!globalThis.document) {
    return;
  }
  const place = area instanceof Element ? area : document.body;
  const present = covers.get(place);
  clearTimeout(present?.timer);
  const cover = present?.cover ?? makeCover(place);
  const timer = setTimeout(() => {
    cover.remove();
    covers.delete(place);
  }, PAUSE_MS);
  covers.set(place, { cover, timer });
}
