import { type Zippable } from 'fflate';

import { timeZoneOf } from '../../accounts';
import { type Account } from '../../accounts/accountTypes';
import { type ServerContext } from '../../context';
import { tags } from '../../food';
import { csvOf } from '../../http/csv';
import { formatDay } from '../../http/formatDay';
import { type Language } from '../../http/language';
import { programmeTitle, wayOf } from '../../programmes';
import { answerTable, completedQuestionnaires, reportTable, sampleNote } from '../../questionnaires';
import { journalOf, keptEntries, type MealItem } from '../../tracking';
import { foodTable } from './foodTable';
import { journalTable, withFoodNames } from './journalTable';
import { deletedMeals, photoNames, photosOf } from './photos';
import { archiveTexts } from './texts';
import { createZip, type Zip } from './zip';

const LEFT_OUT = new Set([
  'dataExport',
  // These two may contain valid one-time codes, which users must receive only by email or text message.
  'passwordChange',
  'phoneNumber',
]);

/** Without this mark, spreadsheets don't recognise the encoding as UTF-8. */
const BYTE_ORDER_MARK = '\uFEFF';

const utf8 = (text: string) => new TextEncoder().encode(text);
const json = (value: unknown) => utf8(JSON.stringify(value, null, 2));

function accountTable(context: ServerContext, account: Account, language: Language) {
  const said = archiveTexts[language];
  const { metadata, healthIds = [] } = account;
  const fields = Object.entries(said.fields).map(([field, label]) => {
    const value = metadata[field];
    return [label, typeof value === 'string' ? value : ''];
  });
  return [
    ...fields,
    [said.program, programmeTitle(wayOf(context, account).programme, language)],
    [said.allergies, metadata.allergies.map((word) => tags[word]?.[language] ?? word).join(', ')],
    [said.healthIds, healthIds.map(({ id, organization_name: name }) => `${id} (${name})`).join(', ')],
  ].filter(([, value]) => value);
}

function guide(created: string, language: Language): string {
  const { files, guide: said } = archiveTexts[language];
  const lines = [
    said.title,
    `${said.created} ${created}`,
    '',
    `${files.journal}.csv: ${said.journal}`,
    `${files.journal}.json: ${said.json}`,
    `${files.photos}: ${said.photos}`,
    `${files.foods}: ${said.foods}`,
    `${files.answers}: ${said.answers}`,
    `${files.results}: ${said.results}. ${sampleNote(language)}`,
    `${files.account}: ${said.account}`,
    `${files.rest}: ${said.rest}`,
    '',
    said.tables,
    said.care,
  ];
  return BYTE_ORDER_MARK + lines.map((line) => `${line}\r\n`).join('');
}

/** A zip with everything that the server knows about the user: tables and photos to look at, and JSON files for other programs. */
export async function archiveOf(context: ServerContext, account: Account, language: Language): Promise<Zip> {
  const said = archiveTexts[language];
  const { files } = said;
  const timeZone = timeZoneOf(account);
  const table = (text: string) => utf8(BYTE_ORDER_MARK + text);
  const rows = (all: Parameters<typeof csvOf>[0]) => table(csvOf(all, language));

  const journal = journalOf(context, account);
  // The only `await`, and before the journal is read: otherwise, exports that run at the same time would all keep theirs in memory.
  const found = await photosOf(context, account, journal.photos.keys());
  const entries = keptEntries(context, account);
  const deleted = deletedMeals(context, account, entries);
  const meals = journal.meals.all().filter(({ realmIdString }) => !deleted.has(realmIdString));
  const photos = new Map([...found].filter(([key]) => !deleted.has(key)));
  const names = photoNames([...photos.keys()], { entries, meals }, timeZone);
  const others = Object.entries(context.personalParts(account)).filter(([name]) => !LEFT_OUT.has(name));

  const named = (meal: MealItem) => withFoodNames(meal, language);

  const content: Zippable = {
    [files.guide]: utf8(guide(formatDay(context.now(), language, timeZone), language)),
    [`${files.journal}.csv`]: rows(journalTable(entries, names, language, timeZone)),
    [`${files.journal}.json`]: json({
      entries: entries.map((entry) => (entry.mealItems ? { ...entry, mealItems: entry.mealItems.map(named) } : entry)),
      meals: meals.map(named),
    }),
    [files.foods]: rows(foodTable(context, account, { entries, meals }, language)),
    [files.answers]: table(answerTable(context, account, language)),
    [files.results]: table(reportTable(completedQuestionnaires(context, account), language, timeZone)),
    [files.account]: rows(accountTable(context, account, language)),
    [files.photos]: {},
    [files.rest]: {
      'account.json': json({ ...account.metadata, healthIds: account.healthIds ?? [] }),
      ...Object.fromEntries(others.map(([name, part]) => [`${name}.json`, json(part)])),
    },
  };
  const stored = [...photos].map(([key, photo]) => ({ ...photo, name: `${files.photos}/${names.get(key) ?? key}` }));
  return createZip(content, stored, context.now());
}
