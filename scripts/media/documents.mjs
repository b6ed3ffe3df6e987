// Creates printable PDF files from HTML.
import { readdirSync } from 'node:fs';
import path from 'node:path';
import { pathToFileURL } from 'node:url';

import { withPage } from './browser.mjs';
import { fileIn } from './tools.mjs';

const source = path.join(import.meta.dirname, 'documents');

/** The files contain their creation date, so they change with every run. Commit them only when their text has changed. */
export async function makeDocuments(wanted) {
  await withPage(async (page) => {
    for (const name of readdirSync(source).filter((file) => file.endsWith('.html') && file.includes(wanted))) {
      await page.goto(pathToFileURL(path.join(source, name)).href);
      // `tagged` lets screen readers find headings and lists.
      await page.pdf({
        path: fileIn('documents', name.replace('.html', '.pdf')),
        preferCSSPageSize: true,
        printBackground: true,
        tagged: true,
      });
    }
  });
}
