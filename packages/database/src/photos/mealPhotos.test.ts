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
])('compares the stored photo "%s" with the picked file "%s": different is %s', (stored, picked, isDifferent) => {
  expect(isTempImageDifferentFromCurrentImage(stored, picked)).toBe(isDifferent);
});

test('keeps only the encrypted copy of a picked photo, but leaves the photo of a favourite meal in place', async () => {
  const picked = `${temporary}/picked.jpg`;
  await files.write(picked, 'a plain picture');
  await saveMealItemImage(`file://${picked}`, 'soup');
  expect(await files.exists(picked)).toBe(false);
  expect(await files.read(getMealItemImageFullPath('soup'), 'base64')).not.toContain(btoa('a plain picture'));

  await saveMealItemImage(getMealItemImageFullPathForReading('soup'), 'soup of today'); // a meal recorded from a favourite meal
  expect(await Promise.all(['soup', 'soup of today'].map((name) => files.exists(getMealItemImageFullPath(name))))).toEqual([true, true]);
});

test('returns web addresses unchanged and other names as file paths', () => {
  expect(['', 'https://a.example/b.jpg', 'm'].map(getMealItemImageFullPathForReading)).toEqual([
    '',
    'https://a.example/b.jpg',
    'file:///documents/mealItemImages/m.jpg.encrypted',
  ]);
});
