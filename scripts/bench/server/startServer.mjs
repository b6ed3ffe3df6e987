import { execFileSync, spawn } from 'node:child_process';
import { once } from 'node:events';
import path from 'node:path';

const root = path.resolve(import.meta.dirname, '../../..');

/** Runs a TypeScript file of the server in a process of its own. */
export const runServerFile = (file, args, options) =>
  spawn(process.execPath, ['--import', 'tsx', path.join(root, file), ...args], {
    cwd: root,
    stdio: ['ignore', 'pipe', 'inherit'],
    ...options,
  });

/** Starts the real server on a free port. */
export async function startServer(dataFolder) {
  const child = runServerFile('server/src/main.ts', [], { env: { ...process.env, PORT: '0', KELVO_DATA: dataFolder } });
  let output = '';
  while (!output.includes('http://')) {
    const [text] = await Promise.race([
      once(child.stdout, 'data'),
      once(child, 'exit').then(() => {
        throw new Error('The server did not start.');
      }),
    ]);
    output += text;
  }
  return {
    url: output.match(/http:\S+/)[0],
    processorSeconds() {
      const time = execFileSync('ps', ['-o', 'time=', '-p', child.pid]).toString().trim(); // such as 00:01:07
      return time.split(/[-:]/).reduce((sum, part) => sum * 60 + Number(part), 0);
    },
    async end(signal) {
      child.kill(signal);
      await once(child, 'exit');
    },
  };
}
