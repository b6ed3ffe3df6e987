import { followTextSize } from './textSize';

test.each([
  [13, ''],
  [17, ''],
  [21, '124%'],
  [53, '200%'],
])('on an iPhone with a text size of %i px, the root font size becomes "%s"', (fontSize, expected) => {
  Object.assign(globalThis, { CSS: { supports: (_: string, value: string) => value === '-apple-system-body' } });
  jest.spyOn(window, 'getComputedStyle').mockReturnValue({ fontSize: `${fontSize}px` } as CSSStyleDeclaration);
  followTextSize();
  expect(document.documentElement.style.fontSize).toBe(expected);
  expect(document.querySelector('span')).toBeNull();
});
