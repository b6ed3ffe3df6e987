import { navigationRef } from '../../Routes';
import { makeHiddenElementsInert } from './inertElements';
import { keepFocus } from './keepFocus';
import { focusHeading, takeFocus } from './places';

const LOOK_MS = 250;
const LOOKS = 40;

/** The id of the element that contains all pages. */
export const PAGES = 'pages';

/**
 * After a navigation the browser drops the focus: a screen reader stays silent, and the Tab key starts at the top. So a new page gets the
 * focus on its heading. A page that the user returns to gets it on the control that had led away from the page.
 */
export function focusPages(): void {
  if (!globalThis.document) {
    return;
  }
  const openers = new Map<string, HTMLElement>();
  let page = navigationRef.getCurrentRoute()?.key;
  /** Set while a new page waits for the focus. */
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** The element that had the focus on the page that was just covered. */
  let focused: Element | null = null;
  makeHiddenElementsInert((element) => {
    if (element.contains(document.activeElement)) {
      focused = document.activeElement;
    }
  });
  const pages = document.getElementById(PAGES);
  if (pages) {
    keepFocus(pages, () => timer !== undefined);
  }

  const look = (key: string, last: Element | null, looks: number) => {
    timer = setTimeout(() => {
      timer = undefined;
      const { activeElement, body } = document;
      const isOnItsWayOut = activeElement === last && last !== body;
      const isEntered = !isOnItsWayOut && (activeElement !== body || takeFocus(openers.get(key)) || focusHeading(document, 'h1'));
      if (!isEntered && looks > 1) {
        look(key, last, looks - 1);
      }
    }, LOOK_MS);
  };

  navigationRef.addListener('state', () => {
    const last = document.activeElement === document.body ? (focused ?? document.body) : document.activeElement;
    focused = null;
    const next = navigationRef.getCurrentRoute()?.key;
    if (!next || next === page) {
      return;
    }
    for (const [key, opener] of openers) {
      if (!opener.isConnected) {
        openers.delete(key);
      }
    }
    // Text fields are left out: focusing one would reopen the phone's keyboard.
    if (page && last instanceof HTMLElement && last !== document.body && !last.matches('input, textarea')) {
      openers.set(page, last);
    }
    page = next;
    clearTimeout(timer);
    look(next, last, LOOKS);
  });
}
