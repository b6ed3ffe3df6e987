import { appendFileSync, cpSync, mkdtempSync, readdirSync, readFileSync, renameSync, rmSync, writeFileSync } from 'node:fs';
import { tmpdir } from 'node:os';
import path from 'node:path';

const SCRIPTS = '_expo/static/js/web';

/** Copies the built app, and publishes later versions of the copy. They differ only in the names of their scripts. */
export function releaseApp() {
  const folder = mkdtempSync(path.join(tmpdir(), 'kelvo-release-'));
  cpSync(path.resolve(__dirname, '../app/dist'), folder, { recursive: true });
  const files = () => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((name) => path.join(folder, name));
  files()
    .filter((file) => file.endsWith('.br'))
    .forEach((file) => rmSync(file));
  const change = (file: string, from: RegExp, to: string) => writeFileSync(file, readFileSync(file, 'utf8').replaceAll(from, to));
  const scripts = () => readdirSync(path.join(folder, SCRIPTS)).map((name) => path.join(folder, SCRIPTS, name));

  const rename = (version: string) => {
    scripts().forEach((file) => renameSync(file, file.replace(/-.{4}(?=\w{28}\.js)/, `-${version}`)));
    const texts = [...scripts(), path.join(folder, 'index.html'), path.join(folder, 'sw.js')];
    texts.forEach((file) => change(file, /-[0-9a-f]{4}(?=[0-9a-f]{28}\.js)/g, `-${version}`));
    change(path.join(folder, 'sw.js'), /(?<=VERSION = ')\w+/g, version);
  };
  return {
    folder,
    /** Publishes a version, which is named by four digits. */
    publish: rename,
    /** Changes only the bytes of `sw.js`, so that browsers take the same version for a new one. */
    publishAgain: () => appendFileSync(path.join(folder, 'sw.js'), '//\n'),
    /** Makes `index.html` refer to scripts of a version that isn't there yet. Returns a function that repairs it. */
    mixUpPage(): () => void {
      const page = path.join(folder, 'index.html');
      const whole = readFileSync(page);
      change(page, /-[0-9a-f]{4}(?=[0-9a-f]{28}\.js)/g, '-9999');
      return () => writeFileSync(page, whole);
    },
    /** Removes every second script, as if the upload were unfinished. Returns a function that brings them back. */
    holdBack(): () => void {
      const missing = scripts().filter((_, index) => index % 2);
      missing.forEach((file) => renameSync(file, `${file}.later`));
      return () => missing.forEach((file) => renameSync(`${file}.later`, file));
    },
    remove: () => rmSync(folder, { recursive: true }),
  };
}
