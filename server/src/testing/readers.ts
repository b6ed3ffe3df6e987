import { execFileSync } from 'node:child_process';

import { Fhir } from 'fhir';
import { unzipSync } from 'fflate';

const READ_PDF = `
  import { buffer } from 'node:stream/consumers';
  import { getDocument } from 'pdfjs-dist/legacy/build/pdf.mjs';
  const pdf = await getDocument({ data: new Uint8Array(await buffer(process.stdin)), verbosity: 0 }).promise;
  const pages = [];
  for (let number = 1; number <= pdf.numPages; number += 1) {
    const { items } = await (await pdf.getPage(number)).getTextContent();
    pages.push(items.map(({ str }) => str).join(' '));
  }
  console.log(JSON.stringify(pages));`;

/** The text of each page, as a PDF reader finds it. */
export const pagesOfPdf = (pdf: Uint8Array): string[] =>
  JSON.parse(execFileSync(process.execPath, ['--input-type=module', '--eval', READ_PDF], { input: pdf }).toString()) as string[];

/** The files of a zip by their names. */
export const filesInZip = (zip: Uint8Array): Record<string, Uint8Array> => unzipSync(zip);

const fhir = new Fhir(); // loads the whole FHIR standard, so it is created only once

/** The errors that a strict validator finds in a document for the patient record; empty if it is valid. */
export function problemsInRecord(xml: string): string[] {
  const { messages } = fhir.validate(xml, { errorOnUnexpected: true });
  const errors = messages
    // Warnings are ignored: there is one for each code whose list the validator lacks.
    .filter(({ severity }) => severity === 'error' || severity === 'fatal')
    .map(({ location, message }) => `${location}: ${message}`);
  // The validator checks each resource on its own, but not whether the references between them lead to an existing one.
  const valuesOf = (tag: string) => [...xml.matchAll(new RegExp(`<${tag} value="([^"]*)"`, 'g'))].map(([, value]) => value);
  const sent = new Set(valuesOf('fullUrl'));
  const missing = valuesOf('reference').filter((reference) => !sent.has(reference));
  return [...errors, ...missing.map((reference) => `${reference}: not in the document`)];
}
