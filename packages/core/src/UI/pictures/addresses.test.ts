import { PixelRatio } from 'react-native';

import { getCachedImagePathFromUri } from './imageCache';
import { isValidURL } from './isValidURL';
import { resizedCloudinaryImage } from './resizedCloudinaryImage';

test.each([
  ['https://kelvo.example', true],
  ['HTTP://127.0.0.1:4000/a/b-c_d.e,f~g+h?x=1&y=%20;z#top-1', true],
  ['https://res.example.org/image/upload/w_200,c_scale/v1/suppe.jpg', true],
  ['https://a-b--c.example/', true],
  ['https://-a.example', false],
  ['https://a_b.example', false],
  ['https://localhost', false],
  ['https://kelvo.e', false],
  ['https://kelvo.example/a b', false],
  ['ftp://kelvo.example', false],
  ['file:///caches/a.png', false],
  ['icon', false],
  // Some regular expressions would need days for these texts, because of catastrophic backtracking.
  [`http://${'a'.repeat(50_000)}!`, false],
  [`http://${'a-'.repeat(25_000)}!`, false],
  [`http://${'a.'.repeat(25_000)}!`, false],
  [`http://a.example${'/a'.repeat(25_000)}!`, false],
])('isValidURL accepts only web addresses: row %#', (text, isValid) => {
  expect(isValidURL(text)).toBe(isValid);
});

const picture = 'https://res.example.org/kelvo/image/upload/v1/soup.v2.png';
const resized = (segment: string, file = 'v1/soup.v2.jpg') => `https://res.example.org/kelvo/image/upload/${segment}${file}`;

test.each([
  ['a width', 2, { width: 100 }, resized('w_200,c_scale/')],
  ['a height', 2, { height: 50 }, resized('h_100,c_scale/')],
  ['a width and a height', 1, { width: 100, height: 50 }, resized('w_100,h_50/')],
  ['no size', 2, {}, resized('')],
  ['the original file type', 2, { forceJPG: false }, resized('', 'v1/soup.v2.png')],
  ['a screen with 3 pixels per point: twice the width of the window, 390 points', 3, { width: 100 }, resized('w_780,c_scale/')],
])('resizedCloudinaryImage returns the URL for %s', (_, ratio, size, address) => {
  jest.spyOn(PixelRatio, 'get').mockReturnValue(ratio);
  expect(resizedCloudinaryImage({ url: picture, ...size })).toBe(address);
});

test('does not change the URL of a picture from another server', () => {
  for (const url of ['https://example.org/a.png', 'https://res.example.org/image/upload/']) {
    expect(resizedCloudinaryImage({ url, width: 100 })).toBe(url);
  }
});

test.each([
  ['https://example.org/a.png', 'png'],
  ['https://example.org/a.png?w=2', 'png?w=2'],
  ['https://example.org/picture', 'jpg'],
])('caches %s in a file with the extension %s', (uri, ending) => {
  expect(getCachedImagePathFromUri(uri)).toMatch(
    new RegExp(`^file://.+/[\\da-f]{8}-[\\da-f]{4}-3[\\da-f-]{17,18}[\\da-f]+\\.${ending.replace('?', '\\?')}$`),
  );
});
