import { spawnSync } from 'node:child_process';

test('the app names the libraries that it is built with', () => {
  const { stderr } = spawnSync('node', ['scripts/licenses.mjs', '--check'], { encoding: 'utf8' });
  expect(stderr).toBe('');
});
