/** A finger that taps twice is done by then, and nobody reads what has just appeared any faster. */
const PAUSE_MS = 400;

/** In a page the cover lies above everything, dialogs included. */
const look = 'position:fixed;inset:0;z-index:2147483647';

/** By what they cover. One cover stays longer where it is asked for again. */
const covers = new Map<Element, { cover: HTMLElement; timer: ReturnType<typeof setTimeout> }>();

/** The focus stays where it is: the phone's keyboard would go, and a dialog would lose its safe answer. */
const keepFocus = (event: Event) => {
  event.preventDefault();
};

/** Puts a cover over the area. Its own place is measured first, as the page may stand in a frame. */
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
 * For a moment taps do nothing: the finger meant what has lain there until now. The whole window refuses them, or only the area.
 * It is a cover and no switch, so the keyboard and screen readers still reach what lies below.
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
