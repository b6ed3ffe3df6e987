import { closeWhatLiesBelow } from './closedParts';
import { controlAround, focusHeading, hasNoFocus, nextControl, takeFocus } from './places';

const LOOK_MS = 250;
const LOOKS = 40;

/**
 * Who presses a control that goes away then would hear nothing, and begin again at the top. So the focus goes to what took its place
 * (the next step, a result), once that is there, else to the control beside it; after a dialog it comes back to where it was.
 */
export function keepFocus(pages: HTMLElement, isChangingPage: () => boolean): void {
  /** The pages, or the topmost dialog. */
  let front = pages;
  /** What was used last in the pages and in each dialog. On phones a press doesn't give the focus, so presses count as well. */
  const used = new WeakMap<Element, HTMLElement>();
  /** The control that was used last, or what it has left. */
  let place: HTMLElement | undefined;
  let timer: ReturnType<typeof setTimeout> | undefined;

  const layerOf = (control: HTMLElement) =>
    pages.contains(control) ? pages : [...document.body.children].find((element) => element.contains(control));
  const remember = ({ target }: Event) => {
    const control = controlAround(target);
    const layer = control && layerOf(control);
    if (layer) {
      place = control;
      used.set(layer, control);
    }
  };
  /** Who has left a text field has closed the phone's keyboard, and it stays closed. A dialog that opens takes the focus on. */
  const forget = ({ target, relatedTarget }: FocusEvent) => {
    const control = target as HTMLElement;
    const layer = layerOf(control);
    if (layer && !relatedTarget && control.matches('input, textarea') && !control.closest('[inert]')) {
      used.delete(layer);
    }
  };
  document.addEventListener('focusin', remember);
  document.addEventListener('focusout', forget);
  document.addEventListener('click', remember, true);

  const settle = (enter: () => boolean, looks = LOOKS) => {
    clearTimeout(timer);
    timer = setTimeout(() => {
      if (hasNoFocus() && !isChangingPage() && !enter() && looks > 1) {
        settle(enter, looks - 1);
      }
    }, LOOK_MS);
  };

  closeWhatLiesBelow(pages, (next) => {
    front = next;
    if (hasNoFocus() && !isChangingPage() && !takeFocus(used.get(front))) {
      settle(() => focusHeading(next));
    }
  });

  const follow = (changes: MutationRecord[]) => {
    for (const { type, target, removedNodes, nextSibling, previousSibling } of changes) {
      if (type === 'attributes') {
        // A button that answers no more while it works loses the focus, too.
        if (target === place && hasNoFocus() && !isChangingPage()) {
          takeFocus(place);
        }
      } else if (place && [...removedNodes].some((node) => node.contains(place ?? null))) {
        const left = target as HTMLElement;
        place = left;
        const isReplaced = changes.some((change) => change.target === left && change.addedNodes.length > 0);
        if (front.contains(left)) {
          settle(() => (isReplaced ? focusHeading(left) : takeFocus(nextControl(nextSibling, previousSibling)) || focusHeading(front)));
        }
      }
    }
  };
  new MutationObserver(follow).observe(document.body, { childList: true, subtree: true, attributeFilter: ['disabled'] });
}
