import { type Page } from '@playwright/test';

/** Finds visual faults on the open page: clipped texts, covered controls, and texts beside the screen. */
export const findVisualFaults = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const found: string[] = [];
    const isShown = (element: Element) => element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
    const isInView = ({ left, right, top, bottom, width, height }: DOMRect) =>
      width > 1 && height > 1 && right > 0 && left < innerWidth && bottom > 0 && top < innerHeight;
    const scrollsSideways = (element: Element | null): boolean =>
      element !== null && (/auto|scroll/.test(getComputedStyle(element).overflowX) || scrollsSideways(element.parentElement));

    /** Whether this point of an element is visible, that is, not scrolled out of one of its containers. */
    const isUnclipped = (element: Element | null, x: number, y: number): boolean => {
      if (!element) {
        return true;
      }
      const { left, right, top, bottom } = element.getBoundingClientRect();
      const isInside = x >= left && x <= right && y >= top && y <= bottom;
      return (isInside || getComputedStyle(element).overflowY === 'visible') && isUnclipped(element.parentElement, x, y);
    };
    // Only the dialog is checked if one is open: what lies below it is covered on purpose.
    const stage = [...document.querySelectorAll('[aria-modal=true]')].findLast(isShown) ?? document.body;

    for (const element of stage.querySelectorAll('*')) {
      const area = element.getBoundingClientRect();
      const text = [...element.childNodes].some(({ nodeType, nodeValue }) => nodeType === Node.TEXT_NODE && nodeValue?.trim());
      if (text && isInView(area) && isShown(element)) {
        const words = element.textContent?.trim().slice(0, 60);
        const { overflow, overflowX } = getComputedStyle(element);
        const isClipped = overflow !== 'visible' || overflowX !== 'visible';
        if (isClipped && (element.scrollWidth > element.clientWidth + 1 || element.scrollHeight > element.clientHeight + 3)) {
          found.push(`cut: ${words}`);
        } else if (element.scrollWidth > element.clientWidth + 1 && element.clientWidth > 0) {
          found.push(`runs over its edge: ${words}`);
        }
        if ((area.right > innerWidth + 1 || area.left < -1) && !scrollsSideways(element)) {
          found.push(`beside the screen: ${words}`);
        }
      }
    }
    for (const control of stage.querySelectorAll('button, a, input, textarea, [role=button], [role=tab], [role=checkbox]')) {
      const { left, top, width, height } = control.getBoundingClientRect();
      const [x, y] = [left + width / 2, top + height / 2] as const;
      const above = width > 1 && isShown(control) && isUnclipped(control.parentElement, x, y) && document.elementFromPoint(x, y);
      if (above && !control.contains(above) && !above.contains(control)) {
        const name = control.getAttribute('aria-label') ?? control.textContent;
        found.push(`covered: ${name}, by ${above.textContent?.slice(0, 40) || above.outerHTML.slice(0, 80)}`);
      }
    }
    return [...new Set(found)];
  });
