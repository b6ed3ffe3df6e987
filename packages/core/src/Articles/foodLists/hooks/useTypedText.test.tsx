import { act, renderHook } from '@testing-library/react';

import { useTypedText } from './useTypedText';

test('a text counts after a pause, an emptied one at once; what was searched before does not come back', () => {
  jest.useFakeTimers();
  const { result, rerender } = renderHook(useTypedText, { initialProps: '' });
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
