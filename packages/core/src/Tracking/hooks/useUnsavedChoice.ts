import { useState } from 'react';

import { useUnsavedAnswer } from '../../UI/forms';
import { useBackKey } from '../../UI/layouts';
import { useAskToDiscard } from './useAskBeforeBack';

/**
 * Protects a selection on a page above the editor, for example ten ingredients, which belongs to no entry until the user confirms it. The
 * back key asks before it discards the selection. If the phone ends the app, the selection is kept for half a day or `lifetimeMs`: the next
 * `page` of the same name that starts with the same `choice` gets it back through `goOn`.
 */
export function useUnsavedChoice(page: string, choice: string, goOn: (kept: string) => void, leave: () => void, lifetimeMs?: number): void {
  const [start] = useState(choice);
  const isChanged = choice !== start;
  const ask = useAskToDiscard();
  useUnsavedAnswer(`${page} ${start}`, isChanged ? choice : '', goOn, lifetimeMs);
  // Registered only after a change, and so later than the page's own handler, which closes the page: the latest handler runs first.
  useBackKey(() => {
    ask(leave);
    return true;
  }, isChanged);
}
