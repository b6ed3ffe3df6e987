import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';

import { maker } from '@kelvo/translations/legal';
import { Fhir } from 'fhir';

import { dayIn, timeZoneOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Language } from '../http/language';
import { completedQuestionnaires, resultsOf, sampleNote } from '../questionnaires';

const SYSTEM = `${maker.website}/fhir`;
const SURVEY = { system: 'http://terminology.hl7.org/CodeSystem/observation-category', code: 'survey' };
const PATIENT_NOTE = { system: 'http://loinc.org', code: '51855-5', display: 'Patient Note' };
const { version } = JSON.parse(readFileSync(new URL('../../package.json', import.meta.url), 'utf8')) as { version: string };

/** The scores for the severity of the symptoms and for the quality of life, from all programmes. */
const SCORES: readonly string[] = ['SSS', 'SODA', 'QOL', 'QOLRAD', 'SIBDQ'];

const german = {
  title: 'Werte aus dem Therapieprogramm',
  section: 'Werte',
  points: 'Punkte',
  line: (name: string, value: number, day: string) => `${name}: ${value} von 100 (${day})`,
  none: 'Bisher wurde kein Fragebogen abgeschlossen.',
};
const english: typeof german = {
  title: 'Scores from the therapy program',
  section: 'Scores',
  points: 'points',
  line: (name, value, day) => `${name}: ${value} of 100 (${day})`,
  none: 'No questionnaire has been completed yet.',
};
const texts: Record<Language, typeof german> = { de: german, en: english };

const escapeXml = (text: string) => text.replace(/[&<>"]/g, (character) => `&#${character.charCodeAt(0)};`);
/** Readable text for programs that don't know our codes. */
const narrative = (lines: readonly string[]) => ({
  status: 'generated',
  div: `<div xmlns="http://www.w3.org/1999/xhtml">${lines.map((line) => `<p>${escapeXml(line)}</p>`).join('')}</div>`,
});

interface Resource {
  resourceType: string;
  [field: string]: unknown;
}
const entryOf = (resource: Resource) => ({ fullUrl: `urn:uuid:${randomUUID()}`, resource });
const referTo = ({ fullUrl }: { fullUrl: string }) => ({ reference: fullUrl });

/** A document of the standard "FHIR R4": its table of contents first, then everything that it refers to. */
function documentFor(context: ServerContext, account: Account, language: Language) {
  const said = texts[language];
  const note = sampleNote(language);
  const created = context.now().toISOString();
  const patient = entryOf({ resourceType: 'Patient', identifier: [{ system: `${SYSTEM}/user`, value: account.id }] });
  const app = entryOf({
    resourceType: 'Device',
    manufacturer: maker.name,
    deviceName: [{ name: 'Kelvo', type: 'user-friendly-name' }],
    version: [{ value: version }],
  });
  const scores = completedQuestionnaires(context, account).flatMap((report) =>
    resultsOf(report, language)
      .filter(({ name }) => SCORES.includes(name))
      .map((score) => ({ ...score, completed: report.submission.completed })),
  );
  const observations = scores.map(({ name, title, shown, completed }) =>
    entryOf({
      resourceType: 'Observation',
      status: 'final',
      category: [{ coding: [SURVEY] }],
      code: { coding: [{ system: `${SYSTEM}/score`, code: name, display: title }], text: title },
      subject: referTo(patient),
      effectiveDateTime: completed,
      valueQuantity: { value: shown, unit: said.points, system: 'http://unitsofmeasure.org', code: '{score}' },
      note: [{ text: note }],
    }),
  );
  const lines = scores.map(({ title, shown, completed }) => said.line(title, shown, dayIn(timeZoneOf(account), Date.parse(completed))));
  const composition = entryOf({
    resourceType: 'Composition',
    language,
    status: 'final',
    type: { coding: [PATIENT_NOTE] },
    subject: referTo(patient),
    date: created,
    author: [referTo(app)],
    title: said.title,
    section: [
      {
        title: said.section,
        text: narrative(lines.length > 0 ? [...lines, note] : [said.none]),
        ...(observations.length > 0 && { entry: observations.map(referTo) }),
      },
    ],
  });
  return {
    resourceType: 'Bundle',
    type: 'document',
    identifier: { system: 'urn:ietf:rfc:3986', value: `urn:uuid:${randomUUID()}` },
    timestamp: created,
    entry: [composition, patient, app, ...observations],
  };
}

/** A single instance, because creating one loads the whole FHIR standard. */
const fhir = new Fhir();

/** The report for the electronic patient record, as XML. */
export const patientRecordReport = (context: ServerContext, account: Account, language: Language): string =>
  fhir.objToXml(documentFor(context, account, language));
