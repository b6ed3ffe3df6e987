import { brandTheme, setTheme } from '@kelvo/theme';
import { render } from '@testing-library/react';
import { Mask, Path, Rect } from 'react-native-svg';

import { drawing } from './drawing';

const Badge = drawing(32, 24, ({ primary, id, url }) => (
  <>
    <Mask id={id('a')}>
      <Rect width={16} height={16} fill="white" />
    </Mask>
    <Path d="M0 0h32v24Z" fill={primary} mask={url('a')} />
  </>
));

test('each drawing on a page is cut by its own mask', () => {
  const { container } = render([<Badge key="first" />, <Badge key="second" />]);
  const masks = [...container.querySelectorAll('mask')].map(({ id }) => `url(#${id})`);
  expect(new Set(masks).size).toBe(2);
  expect([...container.querySelectorAll('path')].map((path) => path.getAttribute('mask'))).toEqual(masks);
});

test('the caller changes what he names, and the rest stays', () => {
  setTheme(brandTheme);
  const { container } = render(<Badge width={64} />);
  const picture = container.querySelector('svg');
  expect(['width', 'height', 'viewBox', 'fill'].map((name) => picture?.getAttribute(name))).toEqual(['64', '24', '0 0 32 24', 'none']);
  expect(container.querySelector('path')?.getAttribute('fill')).toBe('#1FA956');
});
