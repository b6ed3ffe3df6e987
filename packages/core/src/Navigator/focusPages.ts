import { navigationRef } from '../Routes';

const LOOK_MS = 250;
const LOOKS = 40;

const isOpen = (element: Element) => element.getClientRects().length > 0 && !element.closest('[inert]');

/** Answers whether there is one: a page may still be loading. */
function focusHeading(): boolean {
  const headings = [...document.querySelectorAll('h1')];
  const heading = headings.find((element) => isOpen(element) && element.textContent.trim());
  if (heading) {
    heading.tabIndex = -1;
    heading.style.outline = 'none';
    heading.focus({ preventScroll: true });
  }
  return Boolean(heading);
}

/**
 * The navigators hide the pages below from screen readers, but leave their controls to the keyboard. Whatever gets hidden is closed
 * to both. `onHide` is told before the browser takes the focus away from there.
 */
function closeWhatIsHidden(onHide: (element: HTMLElement) => void): void {
  const follow = ({ target }: MutationRecord) => {
    const element = target as HTMLElement;
    const isHidden = element.getAttribute('aria-hidden') === 'true';
    if (isHidden) {
      onHide(element);
    }
    element.inert = isHidden;
  };
  new MutationObserver((changes) => {
    changes.forEach(follow);
  }).observe(document.body, { attributeFilter: ['aria-hidden'], subtree: true });
}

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
  let timer: ReturnType<typeof setTimeout> | undefined;
  /** On a page that was covered just now. */
  let focused: Element | null = null;
  closeWhatIsHidden((element) => {
    if (element.contains(document.activeElement)) {
      focused = document.activeElement;
    }
  });

  const enter = (key: string): boolean => {
    const opener = openers.get(key);
    if (opener && isOpen(opener)) {
      opener.focus({ preventScroll: true });
      return true;
    }
    return focusHeading();
  };

  const look = (key: string, last: Element | null, looks: number) => {
    timer = setTimeout(() => {
      const { activeElement, body } = document;
      const isOnItsWayOut = activeElement === last && last !== body;
      const isEntered = !isOnItsWayOut && (activeElement !== body || enter(key));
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
