import { middlePart } from './cropToJpeg';
import { pickImage } from './index';

test.each([
  ['wide', { width: 4000, height: 1000 }, { x: 1111, y: 0, width: 1778, height: 1000 }],
  ['high', { width: 3000, height: 4000 }, { x: 0, y: 1156, width: 3000, height: 1688 }],
  ['small, of the right shape', { width: 16, height: 9 }, { x: 0, y: 0, width: 16, height: 9 }],
])('takes the middle of a picture that is %s', (_name, picture, expected) => {
  const part = middlePart(picture, { width: 1200, height: 675 });
  expect(Object.fromEntries(Object.entries(part).map(([key, value]) => [key, Math.round(value)]))).toEqual(expected);
});

test('a user who closes the chooser gets no picture', async () => {
  jest.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (this: HTMLInputElement) {
    this.dispatchEvent(new Event('cancel'));
  });
  await expect(pickImage({ source: 'library', width: 1200, height: 675, quality: 0.9 })).resolves.toBeNull();
  expect(document.querySelector('input')).toBeNull();
});
