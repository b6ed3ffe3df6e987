import { pickImage } from './index';

test('a user who closes the chooser gets no picture', async () => {
  jest.spyOn(HTMLInputElement.prototype, 'click').mockImplementation(function (this: HTMLInputElement) {
    this.dispatchEvent(new Event('cancel'));
  });
  await expect(pickImage({ source: 'library', width: 1200, height: 675, quality: 0.9 })).resolves.toBeNull();
  expect(document.querySelector('input')).toBeNull();
});
