import { useState } from 'react';

import { useUnsavedText } from '../../UI/forms';
import { useBackKey } from '../../UI/layouts';
import { useAskToDiscard } from './useAskBeforeBack';

/**
 * What is put together on a page above the editor belongs to no entry until it is taken over: ten ingredients, say. Neither the back key
 * nor a phone that ends the app takes it. The next page of its kind that begins with the same goes on with it.
 */
export function useUnsavedChoice(page: string, choice: string, goOn: (kept: string) => void, leave: () => void): void {
  const [start] = useState(choice);
  const isChanged = choice !== start;
  const ask = useAskToDiscard();
  useUnsavedText(`${page} ${start}`, isChanged ? choice : '', goOn);
  // Heard only now, so that it comes before the page's own answer to the key, which is to close.
  useBackKey(() => {
    ask(leave);
    return true;
  }, isChanged);
}
