// Writes app/licenses.json, the list of libraries that the app shows. With --check it only tells whether the list is up to date.
import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

const root = path.resolve(import.meta.dirname, '..');
const target = path.join(root, 'app/licenses.json');
const manifestIn = (folder) => JSON.parse(readFileSync(path.join(folder, 'package.json'), 'utf8'));

/** The web address of a package's repository, which packages specify in many different forms. */
function pageOf({ repository, homepage }) {
  const address = typeof repository === 'string' ? repository : repository?.url;
  const page = address
    ?.replace(/^(github:)?(?=[\w-]+\/[\w.-]+$)/, 'https://github.com/')
    .replace(/^git@([^:]+):/, 'https://$1/')
    .replace(/^(git\+)?(https?|git|ssh):\/\/(git@)?/, 'https://');
  return page ?? homepage ?? null;
}

function entryOf(name, workspace) {
  const folder = [workspace, root].map((place) => path.join(place, 'node_modules', name)).find(existsSync);
  const manifest = manifestIn(folder);
  const key = `${name}@${manifest.version}`;
  const page = pageOf(manifest);
  return [
    key,
    { name: name.split('/').at(-1), version: manifest.version, key, license: manifest.license, licenseUrl: page, repository: page },
  ];
}

const packages = readdirSync(path.join(root, 'packages')).map((name) => path.join(root, 'packages', name));
const entries = [path.join(root, 'app'), ...packages].flatMap((workspace) =>
  Object.keys(manifestIn(workspace).dependencies ?? {})
    .filter((name) => !name.startsWith('@kelvo/'))
    .map((name) => ({ name, entry: entryOf(name, workspace) })),
);
entries.sort((a, b) => (a.name < b.name ? -1 : 1));
const list = `${JSON.stringify(Object.fromEntries(entries.map(({ entry }) => entry)), null, 2)}\n`;

if (!process.argv.includes('--check')) {
  writeFileSync(target, list);
} else if (!existsSync(target) || readFileSync(target, 'utf8') !== list) {
  console.error('app/licenses.json is out of date: run node scripts/licenses.mjs');
  process.exit(1);
}
