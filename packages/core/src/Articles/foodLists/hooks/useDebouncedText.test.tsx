import { act, renderHook } from '@testing-library/react';

import { useDebouncedText } from './useDebouncedText';

test('returns a text after a pause and an empty one at once, and never returns to an earlier text', () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(useDebouncedText, { initialProps: '' });
  const seen: string[] = [];
  for (const typed of ['m', 'mi', '', 'b']) {
    rerender(typed);
    seen.push(result.current);
    if (typed !== '') {
      act(() => jest.advanceTimersByTime(typed === 'm' ? 400 : 600));
      seen.push(result.current);
    }
  }
  expect(seen).toEqual(['', '', '', 'mi', '', '', 'b']);
  jest.useRealTimers();
});
