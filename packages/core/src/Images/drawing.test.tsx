/*
 * Checks two promises of `drawing` on the real pictures: that masks and clip paths belong to one
 * instance, and that a caller's props override the defaults one by one.
 */
import { brandTheme, setTheme } from '@kelvo/theme';
import { render } from '@testing-library/react';
import { type ComponentType } from 'react';

import * as start from '.';
import * as articles from './Articles';
import * as monitoring from './DiseaseMonitoring';
import * as program from './ProgramIllustrations';
import * as questionnaire from './Questionnaire';
import * as recipe from './Recipe';

/**
 * `drawing` is the one export of the start index that isn't a component, so it can't be rendered.
 */
const { drawing, ...startPictures } = start;
const pictures = { ...startPictures, ...articles, ...monitoring, ...program, ...questionnaire, ...recipe };

/** The ids of the masks and clip paths that a picture refers to, and whether the picture itself defines each of them. */
function pointersOf(picture: Element | undefined) {
  const ids = [...(picture?.outerHTML.matchAll(/url\(#(.+?)\)/g) ?? [])].map(([, id]) => id);
  // Exactly one match is required: none means a broken pointer, two an ambiguous one.
  return ids.map((id) => ({ id, isOwn: picture?.querySelectorAll(`mask[id="${id}"], clipPath[id="${id}"]`).length === 1 }));
}

test('each picture uses its own masks and clip paths, even when the page shows it twice', () => {
  const cut = Object.entries<ComponentType>(pictures).flatMap(([name, Picture]) => {
    const { container } = render([<Picture key="first" />, <Picture key="second" />]);
    const [first, second] = [...container.querySelectorAll('svg')].map(pointersOf);
    // Only the second copy is judged. If it shared an id with the first, the browser could apply
    // the mask of the wrong copy.
    return (second ?? []).map(({ id, isOwn }) => ({ name, isRight: isOwn && !first?.some((pointer) => pointer.id === id) }));
  });
  expect(cut.filter(({ isRight }) => !isRight)).toEqual([]);
  // Without this, the test would also pass if no pointers were found at all.
  expect(cut.length).toBeGreaterThan(20);
});

test('props override the defaults of a drawing, and the other defaults stay', () => {
  setTheme(brandTheme);
  const { container } = render(<program.CheckMarkGreenSvg width={64} />);
  const picture = container.querySelector('svg');
  expect(['width', 'height', 'viewBox', 'fill'].map((name) => picture?.getAttribute(name))).toEqual(['64', '32', '0 0 32 32', 'none']);
  expect(container.querySelector('path')?.getAttribute('fill')).toBe('#1FA956');
});
