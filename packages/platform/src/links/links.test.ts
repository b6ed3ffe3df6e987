import { isSafeLink, onLink, openLink } from './index';

test.each([
  ['https://kelvo.example/a?b=c', true],
  ['http://localhost/', true],
  ['mailto:hilfe@kelvo.example', true],
  ['tel:+4930123', true],
  ['kelvo://program/week-3', true],
  ['javascript:alert(1)', false],
  [' \tJavaScript:alert(1)', false],
  ['data:text/html,<script>', false],
  ['file:///etc/passwd', false],
  ['blob:https://kelvo.example/1', false],
  ['intent://x#Intent;end', false],
  ['www.kelvo.example', false],
  ['', false],
])('%j may be opened: %s', (url, isSafe) => {
  expect(isSafeLink(url)).toBe(isSafe);
});

test('passes links with the app’s own scheme to the app instead of the browser', async () => {
  const followed: string[] = [];
  const stop = onLink((url) => followed.push(url));
  await expect(openLink('kelvo://dashboard')).resolves.toBe(true);
  stop();
  await expect(openLink('kelvo://dashboard')).resolves.toBe(false);
  expect(followed).toEqual(['kelvo://dashboard']);
});
