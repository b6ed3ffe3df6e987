import { files, temporary } from '@kelvo/platform/files';

import {
  getMealItemImageFullPath,
  getMealItemImageFullPathForReading,
  isTempImageDifferentFromCurrentImage,
  saveMealItemImage,
} from './mealPhotos';

test.each([
  ['m', 'file:///documents/mealItemImages/m.jpg.encrypted', false],
  ['m', '/temporary/m.encrypted', false],
  ['m', '/temporary/m.jpg', false],
  ['m', '/temporary/m-123.jpg', true],
  ['m', '/temporary/m.png', true],
  [null, '/temporary/m.jpg', true],
])('the photo "%s" and the picked "%s": another one? %s', (stored, picked, isDifferent) => {
  expect(isTempImageDifferentFromCurrentImage(stored, picked)).toBe(isDifferent);
});

test('of a picked photo only the encrypted copy stays; a favourite keeps its own', async () => {
  const picked = `${temporary}/picked.jpg`;
  await files.write(picked, 'a plain picture');
  await saveMealItemImage(`file://${picked}`, 'soup');
  expect(await files.exists(picked)).toBe(false);
  expect(await files.read(getMealItemImageFullPath('soup'), 'base64')).not.toContain(btoa('a plain picture'));

  await saveMealItemImage(getMealItemImageFullPathForReading('soup'), 'soup of today'); // recorded from a favourite
  expect(await Promise.all(['soup', 'soup of today'].map((name) => files.exists(getMealItemImageFullPath(name))))).toEqual([true, true]);
});

test('web addresses are read where they are', () => {
  expect(['', 'https://a.example/b.jpg', 'm'].map(getMealItemImageFullPathForReading)).toEqual([
    '',
    'https://a.example/b.jpg',
    'file:///documents/mealItemImages/m.jpg.encrypted',
  ]);
});
