import { type Page } from '@playwright/test';

/** What a person sees at once and a tool finds more surely: cut letters, buttons below others, things beside the screen. */
export const faultsOfLook = (page: Page): Promise<string[]> =>
  page.evaluate(() => {
    const found: string[] = [];
    const isShown = (element: Element) => element.checkVisibility({ opacityProperty: true, visibilityProperty: true });
    const isInView = ({ left, right, top, bottom, width, height }: DOMRect) =>
      width > 1 && height > 1 && right > 0 && left < innerWidth && bottom > 0 && top < innerHeight;
    const scrollsSideways = (element: Element | null): boolean =>
      element !== null && (/auto|scroll/.test(getComputedStyle(element).overflowX) || scrollsSideways(element.parentElement));

    for (const element of document.querySelectorAll('#root *')) {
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
    for (const control of document.querySelectorAll('#root :is(button, a, input, textarea, [role=button], [role=tab], [role=checkbox])')) {
      const area = control.getBoundingClientRect();
      const [x, y] = [area.left + area.width / 2, area.top + area.height / 2];
      if (
        isInView(area) &&
        x > 0 &&
        x < innerWidth &&
        y > 0 &&
        y < innerHeight &&
        isShown(control) &&
        !control.closest('[aria-hidden=true]')
      ) {
        const top = document.elementFromPoint(x, y);
        if (top && !control.contains(top) && !top.contains(control)) {
          found.push(
            `covered: ${control.getAttribute('aria-label') ?? control.textContent}, by ${top.textContent?.slice(0, 40) || top.outerHTML.slice(0, 80)}`,
          );
        }
      }
    }
    return [...new Set(found)];
  });
