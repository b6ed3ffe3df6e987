import { existsSync, readdirSync, readFileSync, writeFileSync } from 'node:fs';
import path from 'node:path';

/** Lists labels for screen readers that are the same in German and in English: a translation is probably missing. */
function untranslated(folder: string): string[] {
  const spokenIn = (language: string, who: string) => {
    const file = path.join(folder, `small-${language}`, who);
    return existsSync(file) ? (JSON.parse(readFileSync(file, 'utf8')) as Record<string, string[]>) : {};
  };
  const german = path.join(folder, 'small-de');
  const people = existsSync(german) ? readdirSync(german).filter((file) => file.endsWith('.json')) : [];
  return people.flatMap((who) => {
    const english = spokenIn('en', who);
    return Object.entries(spokenIn('de', who)).flatMap(([route, names]) =>
      names.filter((name) => english[route]?.includes(name)).map((name) => `${route}: "${name}" in both languages`),
    );
  });
}

/** Writes a page with all screenshots, a row for each route and a column for each size and language, and with the faults below. */
export function writeContactSheet(folder: string): string {
  const columns = readdirSync(folder, { withFileTypes: true })
    .filter((entry) => entry.isDirectory())
    .map(({ name }) => name);
  const filesOf = (column: string, ending: string) => readdirSync(path.join(folder, column)).filter((file) => file.endsWith(ending));
  const rows = [...new Set(columns.flatMap((column) => filesOf(column, '.png')))].sort();
  const cell = (column: string, file: string) =>
    existsSync(path.join(folder, column, file)) ? `<td><img loading="lazy" src="${column}/${file}"></td>` : '<td></td>';
  const faults = columns.flatMap((column) =>
    filesOf(column, '.txt').flatMap((file) =>
      readFileSync(path.join(folder, column, file), 'utf8')
        .split('\n')
        .filter(Boolean),
    ),
  );
  const escaped = [...new Set([...untranslated(folder), ...faults])].join('\n').replaceAll('&', '&amp;').replaceAll('<', '&lt;');
  const sheet = path.join(folder, 'index.html');
  writeFileSync(
    sheet,
    `<!doctype html><meta charset="utf-8"><title>Kelvo, every route</title>
<style>body { font: 14px sans-serif } img { width: 195px; border: 1px solid #ccc } td { vertical-align: top }</style>
<table><tr><th>${['route', ...columns].join('<th>')}
${rows.map((file) => `<tr><td>${file.replace('.png', '')}</td>${columns.map((column) => cell(column, file)).join('')}`).join('\n')}
</table><h2>To mend</h2><pre>${escaped}</pre>`,
  );
  return sheet;
}
