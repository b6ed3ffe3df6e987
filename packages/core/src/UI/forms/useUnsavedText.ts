import { keepUnsavedText, takeUnsavedText } from '@kelvo/database';
import { appState } from '@kelvo/platform/appState';
import { nowMs } from '@kelvo/platform/clock';
import { beforeInterruption } from '@kelvo/platform/restart';
import { useEffectEvent, useLayoutEffect } from 'react';

/**
 * Restores an unfinished text after the phone has ended the app. Phones end apps in the background without notice, so the text is stored
 * in the local database while the app is hidden. For texts that take effort to write, never for secrets.
 * @param form the key under which the text is stored
 * @param outlivesForm whether the text is also kept when the user leaves the form without sending or deleting it
 */
export function useUnsavedText(form: string, text: string, setText: (text: string) => void, outlivesForm = false): void {
  const written = useEffectEvent(() => text);
  const goOn = useEffectEvent(setText);
  useLayoutEffect(() => {
    // Uses the `form` of this effect: when `form` changes later, the cleanup must not delete the text stored under the new key.
    const keep = (isWanted: boolean) => keepUnsavedText(form, isWanted ? written() : '');
    const kept = takeUnsavedText(form);
    if (kept) {
      goOn(kept);
    }
    let isEnding = false;
    const stopWatching = appState.onChange((state) => {
      // A user who returns too late is signed out at this very moment: the app is active, but the form is hidden already.
      const isBack = state === 'active' && appState.isSeen();
      isEnding &&= !isBack;
      keep(!isBack);
    });
    const forget = beforeInterruption(async () => {
      isEnding = true; // the form may still unmount before the app ends, but then the user has not left it
      keep(true);
    });
    return () => {
      stopWatching();
      forget();
      keep(outlivesForm || isEnding);
    };
  }, [form, outlivesForm]);
}

/** What is true only at the moment, such as symptoms or the medicines of an entry, is discarded after this time. */
export const ANSWER_LIFETIME_MS = 12 * 3600_000;

/** Like `useUnsavedText`, but with an end: weeks later, the user could take what is restored for their new answer and save it. */
export function useUnsavedAnswer(form: string, answer: string, goOn: (answer: string) => void, lifetimeMs = ANSWER_LIFETIME_MS): void {
  useUnsavedText(form, answer && JSON.stringify({ answer, time: nowMs() }), (text) => {
    const kept = JSON.parse(text) as { answer: string; time: number } | unknown[];
    // Older versions of the app stored only the answer, a list. Its age is unknown, so it is restored only with an infinite lifetime.
    const { answer: restored, time } = Array.isArray(kept) ? { answer: text, time: 0 } : kept;
    if (nowMs() - time < lifetimeMs) {
      goOn(restored);
    }
  });
}
