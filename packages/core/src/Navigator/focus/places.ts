/** Where the focus may go: it is drawn, and nothing lies above it. */
const isOpen = (element: Element): boolean => element.getClientRects().length > 0 && !element.closest('[inert]');

/** A browser takes the focus from what has just been closed a moment later. */
export const hasNoFocus = (): boolean => document.activeElement === document.body || Boolean(document.activeElement?.closest('[inert]'));

/** Answers whether it could. */
export function takeFocus(element: HTMLElement | null | undefined): boolean {
  if (!element || !isOpen(element)) {
    return false;
  }
  element.focus({ preventScroll: true });
  return document.activeElement === element;
}

/** Answers whether there is one: what is new may still be loading. */
export function focusHeading(place: ParentNode, headings = 'h1, h2, h3, h4, h5, h6'): boolean {
  const heading = [...place.querySelectorAll<HTMLElement>(headings)].find((element) => isOpen(element) && element.textContent.trim());
  if (heading) {
    heading.tabIndex = -1;
    heading.style.outline = 'none';
    heading.focus({ preventScroll: true });
  }
  return Boolean(heading);
}

const buttons = 'button, a[href], [tabindex="0"]:not(input, textarea)';

export const controlAround = (target: EventTarget | null): HTMLElement | null =>
  target instanceof Element ? target.closest<HTMLElement>(`${buttons}, input, textarea`) : null;

/** The first button that is there or in there. A text field would bring up the phone's keyboard. */
export function nextControl(...places: (Node | null)[]): HTMLElement | undefined {
  return places
    .filter((place) => place instanceof HTMLElement)
    .flatMap((place) => [place, ...place.querySelectorAll<HTMLElement>(buttons)])
    .find((element) => element.matches(buttons));
}
