import { navigationRef } from '../../Routes';
import { closeWhatIsHidden } from './closedParts';
import { keepFocus } from './keepFocus';
import { focusHeading, takeFocus } from './places';

const LOOK_MS = 250;
const LOOKS = 40;

/** The element around all pages. */
export const PAGES = 'pages';

/**
 * A browser drops the focus with the page that it was on: a screen reader stays silent, and the keyboard begins at the top.
 * Here a new page gets it on its heading, and a page that is returned to on the control that led away.
 */
export function focusPages(): void {
  if (!globalThis.document) {
    return;
  }
  const openers = new Map<string, HTMLElement>();
  let page = navigationRef.getCurrentRoute()?.key;
  /** While a new page waits for the focus. */
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** On a page that was covered just now. */
  let focused: Element | null = null;
  closeWhatIsHidden((element) => {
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
    // A text field would bring up the phone's keyboard again.
    if (page && last instanceof HTMLElement && last !== document.body && !last.matches('input, textarea')) {
      openers.set(page, last);
    }
    page = next;
    clearTimeout(timer);
    look(next, last, LOOKS);
  });
}
