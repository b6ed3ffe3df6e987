import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { mkdirSync, mkdtempSync, readFileSync, rmdirSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';
import { pathToFileURL } from 'node:url';

import { openStateFile } from './stateFile';

let folder: string;
beforeEach(() => {
  folder = mkdtempSync(path.join(tmpdir(), 'kelvo-state-'));
});
afterEach(() => rmSync(folder, { recursive: true }));

/** Stores an ever higher number beside a megabyte and tells each one that is on disk. */
const writer = `
  import { openStateFile } from ${JSON.stringify(pathToFileURL(path.join(__dirname, 'stateFile.ts')).href)};
  const file = openStateFile(process.argv[1]);
  const counter = (file.state.features.counter ??= { count: 0, text: 'ä'.repeat(500_000) });
  for (;;) {
    counter.count += 1;
    file.save();
    file.flush();
    process.stdout.write(counter.count + '\\n');
  }`;

test('a server that is killed while it writes loses nothing that was stored', async () => {
  let stored = 0;
  for (let round = 0; round < 3; round += 1) {
    const child = spawn(process.execPath, ['--import', 'tsx', '--input-type=module', '-e', writer, folder]);
    child.stdout.on('data', (lines: Buffer) => {
      stored = Number(lines.toString().trim().split('\n').at(-1));
      if (stored > round * 10 + 5) {
        child.kill('SIGKILL');
      }
    });
    await once(child, 'close');
    const file = openStateFile(folder);
    const { counter } = file.state.features;
    file.close();
    expect(counter).toEqual({ count: expect.any(Number), text: 'ä'.repeat(500_000) });
    expect(counter && 'count' in counter && Number(counter.count)).toBeGreaterThanOrEqual(stored);
  }
  expect(stored).toBeGreaterThan(25);
});

test('a write that fails ends nothing: it is told, and tried again', () => {
  jest.useFakeTimers();
  const log = jest.spyOn(console, 'error').mockImplementation();
  const file = openStateFile(folder);
  const fresh = path.join(folder, 'server.json.new');
  mkdirSync(fresh); // in the way
  file.state.features.counter = { count: 1 };
  file.save();
  jest.advanceTimersByTime(1000);
  expect(log).toHaveBeenCalledTimes(1);
  expect(() => file.save()).toThrow('EISDIR');

  rmdirSync(fresh);
  jest.advanceTimersByTime(5000);
  file.save();
  file.close();
  expect(readFileSync(path.join(folder, 'server.json'), 'utf8')).toContain('"count":1');
  log.mockRestore();
  jest.useRealTimers();
});

test('a second server on the same folder is turned away', () => {
  writeFileSync(path.join(folder, 'server.pid'), String(process.ppid));
  expect(() => openStateFile(folder)).toThrow(`process ${process.ppid}`);
});

test('a damaged file is reported and kept', () => {
  const file = path.join(folder, 'server.json');
  writeFileSync(file, '{"version":1,"fea');
  expect(() => openStateFile(folder)).toThrow(file);
  expect(readFileSync(file, 'utf8')).toBe('{"version":1,"fea');
});
