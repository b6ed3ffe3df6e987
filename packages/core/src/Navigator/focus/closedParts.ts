/**
 * The navigators hide the pages below from screen readers, but leave their controls to the keyboard. Whatever gets hidden is closed
 * to both. `onHide` is told before the browser takes the focus away from there.
 */
export function closeWhatIsHidden(onHide: (element: HTMLElement) => void): void {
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
 * React Native's dialogs keep the keyboard inside, but leave the pages below to the fingers of who uses a screen reader: "Save all"
 * could be pressed through the question whether to delete. Notes and alerts lie beside the pages, and are heard at any time.
 * `onChange` is told what lies in front now.
 */
export function closeWhatLiesBelow(pages: HTMLElement, onChange: (front: HTMLElement) => void): void {
  /** Each dialog has an element of its own in the body, and the last one lies on top. */
  const layers = () => ([...document.body.children] as HTMLElement[]).filter((element) => !element.contains(pages));
  /** A dialog gets its role once it has faded in, and loses it to the next one that has. */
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
    // One that is still fading in will take the focus by itself.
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
