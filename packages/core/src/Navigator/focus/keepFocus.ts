import { makeElementsBelowDialogInert } from './inertElements';
import { controlAround, focusHeading, hasNoFocus, nextControl, takeFocus } from './places';

const LOOK_MS = 250;
const LOOKS = 40;

/**
 * When a control disappears after a press, the browser drops the focus: a screen reader falls silent, and the Tab key starts at the top.
 * So the focus moves to the heading of the content that replaced the control (the next step, a result), or else to the control beside it.
 * After a dialog closes, the focus returns to the control that was used before.
 */
export function keepFocus(pages: HTMLElement, isChangingPage: () => boolean): void {
  /** The pages, or the topmost dialog. */
  let front = pages;
  /** The control used last in each layer (the pages or a dialog). Clicks count too, because a tap on a phone doesn't focus a control. */
  const used = new WeakMap<Element, HTMLElement>();
  /** The control used last or, after its removal, the element that contained it. */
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
  /**
   * When a text field loses the focus and no other element gets it, the user has closed the phone's keyboard. The field is then forgotten,
   * because focusing it again would reopen the keyboard. A field that loses the focus to an opening dialog is remembered.
   */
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

  makeElementsBelowDialogInert(pages, (next) => {
    front = next;
    if (hasNoFocus() && !isChangingPage() && !takeFocus(used.get(front))) {
      settle(() => focusHeading(next));
    }
  });

  const follow = (changes: MutationRecord[]) => {
    for (const { type, target, removedNodes, nextSibling, previousSibling } of changes) {
      if (type === 'attributes') {
        // A button that is disabled while its action runs loses the focus: it gets the focus back once it is enabled again.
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
