/** Whether the element may take the focus: it is rendered and not inside an `inert` element. */
const isOpen = (element: Element): boolean => element.getClientRects().length > 0 && !element.closest('[inert]');

/** An `inert` active element counts as no focus: the browser blurs it only a moment after it became `inert`. */
export const hasNoFocus = (): boolean => document.activeElement === document.body || Boolean(document.activeElement?.closest('[inert]'));

/** Returns whether the element took the focus. */
export function takeFocus(element: HTMLElement | null | undefined): boolean {
  if (!element || !isOpen(element)) {
    return false;
  }
  element.focus({ preventScroll: true });
  return document.activeElement === element;
}

/** Returns false while there is no heading, for example because new content is still loading. */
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

/** The first button among or inside `places`. Text fields are left out: focusing one would open the phone's keyboard. */
export function nextControl(...places: (Node | null)[]): HTMLElement | undefined {
  return places
    .filter((place) => place instanceof HTMLElement)
    .flatMap((place) => [place, ...place.querySelectorAll<HTMLElement>(buttons)])
    .find((element) => element.matches(buttons));
}
