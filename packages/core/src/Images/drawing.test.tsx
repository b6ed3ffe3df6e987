import { brandTheme, setTheme } from '@kelvo/theme';
import { render } from '@testing-library/react';
import { type ComponentType } from 'react';

import * as start from '.';
import * as articles from './Articles';
import * as monitoring from './DiseaseMonitoring';
import * as program from './ProgramIllustrations';
import * as questionnaire from './Questionnaire';
import * as recipe from './Recipe';

const { drawing, ...startPictures } = start;
const pictures = { ...startPictures, ...articles, ...monitoring, ...program, ...questionnaire, ...recipe };

/** The masks and clip paths that a picture points to, and whether each is its own. */
function pointersOf(picture: Element | undefined) {
  const ids = [...(picture?.outerHTML.matchAll(/url\(#(.+?)\)/g) ?? [])].map(([, id]) => id);
  return ids.map((id) => ({ id, isOwn: picture?.querySelectorAll(`mask[id="${id}"], clipPath[id="${id}"]`).length === 1 }));
}

test('each picture is cut by its own masks, also beside its like', () => {
  const cut = Object.entries<ComponentType>(pictures).flatMap(([name, Picture]) => {
    const { container } = render([<Picture key="first" />, <Picture key="second" />]);
    const [first, second] = [...container.querySelectorAll('svg')].map(pointersOf);
    return (second ?? []).map(({ id, isOwn }) => ({ name, isRight: isOwn && !first?.some((pointer) => pointer.id === id) }));
  });
  expect(cut.filter(({ isRight }) => !isRight)).toEqual([]);
  expect(cut.length).toBeGreaterThan(20);
});

test('the caller changes what he names, and the rest stays', () => {
  setTheme(brandTheme);
  const { container } = render(<program.CheckMarkGreenSvg width={64} />);
  const picture = container.querySelector('svg');
  expect(['width', 'height', 'viewBox', 'fill'].map((name) => picture?.getAttribute(name))).toEqual(['64', '32', '0 0 32 32', 'none']);
  expect(container.querySelector('path')?.getAttribute('fill')).toBe('#1FA956');
});
