import { spawnSync } from 'node:child_process';

test('lists the current libraries in app/licenses.json', () => {
  const { stderr } = spawnSync('node', ['scripts/licenses.mjs', '--check'], { encoding: 'utf8' });
  expect(stderr).toBe('');
});
