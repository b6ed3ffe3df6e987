import { act } from '@testing-library/react';

/** Sends the app to the background, or back to the user. */
export const turnTo = (state: DocumentVisibilityState): Promise<void> =>
  act(async () => {
    jest.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    document.dispatchEvent(new Event('visibilitychange'));
  });
