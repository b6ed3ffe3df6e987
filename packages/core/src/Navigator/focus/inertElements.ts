/**
 * React Navigation marks covered pages `aria-hidden`, but the keyboard can still reach their controls. So every element that becomes
 * `aria-hidden` also becomes `inert` here. `onHide` is called first, while the element may still contain the focus.
 */
export function makeHiddenElementsInert(onHide: (element: HTMLElement) => void): void {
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
 * React Native's dialogs trap the keyboard focus, but a screen reader can still reach the pages below: its user could press "Save all"
 * while a dialog asks whether to delete. So everything below the topmost dialog becomes `inert`. Toasts and in-app alerts lie outside
 * `pages` and stay reachable. `onChange` receives the layer that is now in front.
 */
export function makeElementsBelowDialogInert(pages: HTMLElement, onChange: (front: HTMLElement) => void): void {
  /** Each dialog has an element of its own in the body, and the last one lies on top. */
  const layers = () => ([...document.body.children] as HTMLElement[]).filter((element) => !element.contains(pages));
  /** Layers whose dialog has faded in. The role alone doesn't tell: a dialog loses it as soon as a later dialog has faded in. */
  const opened = new Set<HTMLElement>();
  let isToTell = false;
  const look = () => {
    const present = layers();
    const dialogs = present.filter((layer) => layer.querySelector('[aria-modal=true]'));
    for (const layer of present) {
      if (!dialogs.includes(layer)) {
        opened.delete(layer);
      } else if (layer.querySelector('[aria-modal=true][role=dialog]')) {
        opened.add(layer);
      }
    }
    const front = present.findLast((layer) => opened.has(layer)) ?? pages;
    for (const part of [pages, ...present]) {
      const isBelow = part !== front && (part === pages || opened.has(part));
      if (part.inert !== isBelow) {
        part.inert = isBelow;
        isToTell = true;
      }
    }
    // While a dialog is fading in, `onChange` waits: the dialog will take the focus by itself.
    if (isToTell && dialogs.every((layer) => opened.has(layer))) {
      isToTell = false;
      onChange(front);
    }
  };
  const inLayers = new MutationObserver(look);
  const follow = (layer: Node) => {
    inLayers.observe(layer, { childList: true, subtree: true, attributeFilter: ['role'] });
  };
  layers().forEach(follow);
  new MutationObserver((changes) => {
    for (const { addedNodes } of changes) {
      addedNodes.forEach(follow);
    }
    look();
  }).observe(document.body, { childList: true });
}
