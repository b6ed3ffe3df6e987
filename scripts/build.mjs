// Builds the web app into app/dist when its sources changed since the last build.
import { spawnSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { existsSync, readdirSync, readFileSync, renameSync, rmSync, statSync, writeFileSync } from 'node:fs';
import path from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants } from 'node:zlib';

const root = path.resolve(import.meta.dirname, '..');
const dist = path.join(root, 'app/dist');
const next = path.join(root, 'app/dist-next');
const lock = path.join(root, 'app/.building');
const stamp = path.join(dist, '.built-from');

function* filesBelow(folder, skip) {
  for (const entry of readdirSync(folder, { withFileTypes: true }).sort((a, b) => (a.name < b.name ? -1 : 1))) {
    const file = path.join(folder, entry.name);
    if (skip.test(file)) {
      continue;
    }
    if (entry.isDirectory()) {
      yield* filesBelow(file, skip);
    } else {
      yield file;
    }
  }
}

function fingerprint() {
  const hash = createHash('sha256');
  const sources = ['app', 'packages'].flatMap((folder) => [
    ...filesBelow(path.join(root, folder), /node_modules|\/dist(-next)?$|\.building$|\/\.expo$|\.test\.tsx?$/),
  ]);
  for (const file of [...sources, path.join(root, 'package-lock.json'), import.meta.filename]) {
    hash.update(path.relative(root, file)).update('\0').update(readFileSync(file));
  }
  for (const [name, value] of Object.entries(process.env).sort(([a], [b]) => (a < b ? -1 : 1))) {
    if (name.startsWith('EXPO_')) {
      hash.update(`${name}=${value}\0`);
    }
  }
  return hash.digest('hex');
}

/** Waits while another build is running, because both would write the same files. Afterwards, the app is usually up to date. */
async function takeTurn() {
  for (let tries = 0; ; tries += 1) {
    try {
      writeFileSync(lock, String(process.pid), { flag: 'wx' });
      process.on('exit', () => {
        rmSync(lock, { force: true });
      });
      return;
    } catch {
      const holder = Number(existsSync(lock) && readFileSync(lock, 'utf8'));
      // In a container, this build may have the same process id as an earlier one that was killed.
      if (holder && (holder === process.pid || !isRunning(holder))) {
        rmSync(lock, { force: true });
      }
      if (tries === 10) {
        console.log(`Waiting for another build (process ${holder}). If there is none, delete ${lock}.`);
      }
      await new Promise((resolve) => setTimeout(resolve, 300));
    }
  }
}

function isRunning(pid) {
  try {
    return process.kill(pid, 0);
  } catch {
    return false;
  }
}

/**
 * Tells the service worker which files to store for offline use. Large files that are useless offline are left out: the music for the
 * exercises, the PDF reader and the client of the crash reporter.
 */
function listFilesForOffline(folder) {
  const left = /^\/(sw\.js|metadata\.json|\.built-from|.*\.map|.*\.mp3|.*\/(sentryClient|pdfReader|pdf)-[^/]*)$/;
  const files = [...filesBelow(folder, /\.built-from$/)]
    .map((file) => `/${path.relative(folder, file).split(path.sep).join('/')}`)
    .filter((file) => !left.test(file));
  const hash = createHash('sha256');
  for (const file of files) {
    hash.update(file).update(readFileSync(path.join(folder, file)));
  }
  const worker = path.join(folder, 'sw.js');
  const source = readFileSync(worker, 'utf8');
  const version = hash.update(source).digest('hex').slice(0, 12);
  writeFileSync(
    worker,
    source.replace('__VERSION__', version).replace('/*__FILES__*/', files.map((file) => JSON.stringify(file)).join(',')),
  );
  const size = files.reduce((sum, file) => sum + statSync(path.join(folder, file)).size, 0);
  console.log(`Built ${version}: ${files.length} files, ${Math.round(size / 1024)} kB.`);
}

/** Lets the page preload the bundle that the start scripts load first. */
function preload(folder) {
  const scripts = '_expo/static/js/web';
  const links = readdirSync(path.join(folder, scripts))
    .filter((name) => name.startsWith('__first-'))
    .map((name) => `<link rel="preload" as="script" fetchpriority="low" href="/${scripts}/${name}" />`);
  const page = path.join(folder, 'index.html');
  const html = readFileSync(page, 'utf8').replaceAll('<script src=', '<script fetchpriority="high" src=');
  writeFileSync(page, html.replace('</head>', `${links.join('')}</head>`));
}

/** Compresses the files in advance. If the server did it, they would be larger, and compressed again for each visit. */
async function compress(folder) {
  const options = { params: { [constants.BROTLI_PARAM_QUALITY]: 11 } };
  const files = [...filesBelow(folder, /\.built-from$/)].filter((file) => /\.(js|css|json|svg|wasm)$/.test(file));
  await Promise.all(
    files.map(async (file) => {
      writeFileSync(`${file}.br`, await promisify(brotliCompress)(readFileSync(file), options));
    }),
  );
}

await takeTurn();
const wanted = fingerprint();
if (existsSync(stamp) && readFileSync(stamp, 'utf8') === wanted) {
  process.exit(0);
}
console.log('Building the app …');
const { status } = spawnSync('npm', ['run', 'export', '--workspace', '@kelvo/app', '--', '--output-dir', next], {
  cwd: root,
  stdio: ['ignore', process.env.CI ? 'inherit' : 'ignore', 'inherit'],
  env: {
    // The date is enough for the device label. A value that changes with each build would make the bundler's cache useless.
    EXPO_PUBLIC_BUILD_TIMESTAMP: `${new Date().toISOString().slice(0, 10)}T12:00:00Z`,
    ...process.env,
    EXPO_NO_TELEMETRY: '1',
    CI: '1',
  },
  shell: process.platform === 'win32',
});
if (status !== 0) {
  console.error('The app could not be built. Run `npm run export --workspace @kelvo/app` to see why.');
  process.exit(status ?? 1);
}
if (!readdirSync(path.join(next, '_expo/static/js/web')).some((name) => name.startsWith('__start-'))) {
  console.error('The bundler no longer asks app/bundles.js what to load before the start.');
  process.exit(1);
}
preload(next);
listFilesForOffline(next);
await compress(next);
writeFileSync(path.join(next, '.built-from'), wanted);
// The old build is replaced only now, so that a running server can serve it until the new one is complete.
rmSync(dist, { recursive: true, force: true });
renameSync(next, dist);
