import { maker } from './maker';

const lines = (...texts: string[]) => texts.join('  \n'); // two spaces before a line end are a line break in Markdown

const german = [
  '# Impressum Kelvo',
  lines(maker.name, maker.street, maker.city),
  lines('**Vertreten durch**', maker.representatives),
  lines('**REGISTEREINTRAG**', `Registergericht: ${maker.registerCourt}`, `Handelsregisternummer: ${maker.registerNumber}`),
  lines('Umsatzsteuer-Identifikationsnummer gemäß § 27a UStG:', maker.vatId),
  // The Unicode mark U+202D keeps the digits in order next to text that runs from right to left.
  lines('**KONTAKT**', `Telefon: \u202d${maker.phone}`, `E-Mail: ${maker.contactEmail}`, `Website: ${maker.website}`),
];

const english = [
  '# Imprint Kelvo',
  lines(maker.name.replace(/ GmbH$/, ''), maker.street, maker.city),
  lines('Represented by', maker.representatives),
  'Entry in the commercial register',
  `Register court: ${maker.registerCourt}`,
  `Commercial register number: ${maker.registerNumber}`,
  lines('VAT identification number according to § 27a UStG:', maker.vatId),
  lines('Contact', `Phone: ${maker.phone}`, `E-mail: ${maker.contactEmail}`, `Website: ${maker.website}`),
];

export const imprint = { de: german.join('\n\n'), en: english.join('\n\n') };
