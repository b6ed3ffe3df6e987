import { keepUnsavedText, takeUnsavedText } from '@kelvo/database';
import { appState } from '@kelvo/platform/appState';
import { beforeInterruption } from '@kelvo/platform/restart';
import { useEffectEvent, useLayoutEffect } from 'react';

/**
 * A phone ends an app in the background without telling it. So the journal's file has what is being written for as long as the form
 * can't be seen; whoever opens the form again goes on with it. For texts that cost effort, never for secrets.
 * @param form names the field from start to start
 * @param outlivesForm whether a text that was neither sent nor removed is there again after leaving the form, too
 */
export function useUnsavedText(form: string, text: string, setText: (text: string) => void, outlivesForm = false): void {
  const written = useEffectEvent(() => text);
  const goOn = useEffectEvent(setText);
  useLayoutEffect(() => {
    // A form may learn its name late: what is kept under that one must not go with the first.
    const keep = (isWanted: boolean) => keepUnsavedText(form, isWanted ? written() : '');
    const kept = takeUnsavedText(form);
    if (kept) {
      goOn(kept);
    }
    let isEnding = false;
    const stopWatching = appState.onChange((state) => {
      // Who comes back too late is signed out in this very moment: the app is active, but he can't see the form any more.
      const isBack = state === 'active' && appState.isSeen();
      isEnding &&= !isBack;
      keep(!isBack);
    });
    const forget = beforeInterruption(async () => {
      isEnding = true; // pages may still close until the app is gone, and nobody has left this one
      keep(true);
    });
    return () => {
      stopWatching();
      forget();
      keep(outlivesForm || isEnding);
    };
  }, [form, outlivesForm]);
}
