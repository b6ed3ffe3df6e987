import { DAY_MS, timeZoneOf } from '../../accounts';
import { type Account } from '../../accounts/accountTypes';
import { type ServerContext } from '../../context';
import { lastCheck } from '../../diseaseMonitoring';
import { formatDay } from '../../http/formatDay';
import { type Reader } from '../../http/reader';
import { openReport, type ReportPages } from '../../pdf';
import { programmeStart, programmeTitle, unlockedWeeks, unreadArticles, wayOf, WEEKS as WEEKS_OF_PROGRAMME } from '../../programmes';
import { completedQuestionnaires, sampleNote, writeScores } from '../../questionnaires';
import { keptEntries } from '../../tracking';
import { journalWords } from '../journalWords';
import { writeDangerSigns } from './dangerSigns';
import { DAYS, type Finding, findingsOf, meanOf, recentOf, type Symptom, symptomsOf, WEEKS, weeksUntil } from './symptoms';
import { therapyTexts } from './texts';

const MOST_LINES = 3;

/** Writes a chart of the worst symptoms and a table of all symptoms. */
function writeSymptoms(pages: ReportPages, symptoms: readonly (Symptom & { name: string })[], steps: string[], { language }: Reader) {
  const said = therapyTexts[language];
  const number = (value: number | undefined, options: Intl.NumberFormatOptions = {}) =>
    value === undefined
      ? '–'
      : value.toLocaleString(language, { minimumFractionDigits: 1, maximumFractionDigits: 1, ...options }).replace('-', '−');
  const lines = symptoms.slice(0, MOST_LINES).map(({ name, weeks }) => {
    const known = weeks.filter((value) => value !== undefined);
    return { name, values: weeks, course: `${name} ${said.fromTo(number(known[0]), number(known.at(-1)))}` };
  });
  pages.lines(lines, steps, `${said.chart}: ${lines.map(({ course }) => course).join(', ')}.`);
  const half = WEEKS / 2;
  pages.table(
    [80, 80, 70, 110],
    [
      [said.symptom, said.before, said.after, said.change, said.days],
      ...symptoms.map(({ name, weeks, days }) => {
        // Rounded as in the table, so that the change agrees with the two numbers beside it.
        const [before, after] = [weeks.slice(0, half), weeks.slice(half)].map((part) => {
          const value = meanOf(part);
          return value === undefined ? undefined : Math.round(value * 10) / 10;
        });
        const change = before === undefined || after === undefined ? undefined : after - before;
        return [name, number(before), number(after), number(change, { signDisplay: 'exceptZero' }), String(days)];
      }),
    ],
  );
}

/** A PDF for the user's doctor: the progress in the programme, danger signs, scores, and the symptoms of the last eight weeks. */
export async function therapyReport(context: ServerContext, account: Account, reader: Reader): Promise<Uint8Array<ArrayBuffer>> {
  const { language } = reader;
  const said = therapyTexts[language];
  const timeZone = timeZoneOf(account);
  const now = context.now();
  const day = (moment: Date | string) => formatDay(moment, language, timeZone);
  const pages = openReport({ reader, title: said.title, created: now, timeZone, note: sampleNote(language) });

  const way = wayOf(context, account);
  const beginning = programmeStart(context, account);
  pages.facts([
    [said.name, account.metadata.nickname, account.metadata.email],
    [said.program, programmeTitle(way.programme, language)],
    [said.week, way.week === 0 ? said.preparation : `${way.week} ${said.of} ${WEEKS_OF_PROGRAMME}`],
    [said.begin, beginning === undefined ? '–' : day(beginning)],
  ]);

  const open = unlockedWeeks(way)
    .flat()
    .flatMap(({ articles }) => articles).length;
  pages.space(12);
  pages.paragraph(said.read(open - unreadArticles(way).length, open));

  const check = lastCheck(context, account);
  const activity = check && said.activity[check.result];
  if (activity) {
    pages.space(6);
    pages.paragraph(activity, `${said.check}, ${formatDay(check.day, language, 'UTC')}`);
  }

  const hasDangerSigns = writeDangerSigns(pages, context, account, language);

  const reports = completedQuestionnaires(context, account);
  if (reports.length > 0) {
    writeScores(pages, reports, timeZone, language);
  } else {
    pages.heading(said.scores);
    pages.paragraph(said.noScores);
  }

  const { nameOf } = journalWords(language);
  const recent = recentOf(keptEntries(context, account, new Date(now.getTime() - (DAYS + 1) * DAY_MS)), now, timeZone);
  const findings = Object.entries(findingsOf(recent)) as [Finding, number][];
  const alarms = findings.flatMap(([finding, days]) => (days > 0 ? `${said.findings[finding]}: ${said.onDays(days)}` : []));
  const symptoms = symptomsOf(recent).map((symptom) => ({ ...symptom, name: nameOf(symptom.type) }));
  pages.heading(said.symptoms, symptoms.length > 0 ? 220 + 22 * alarms.length : undefined);
  alarms.forEach((alarm) => {
    pages.paragraph(alarm);
  });
  if (symptoms.length > 0) {
    const steps = weeksUntil(now, timeZone).map((first) => formatDay(first, language, 'UTC', { year: undefined }));
    pages.paragraph(said.strength);
    writeSymptoms(pages, symptoms, steps, reader);
  } else if (alarms.length === 0) {
    const nothingFound = hasDangerSigns ? said.onlyDangerSigns : said.noSymptoms;
    pages.paragraph(recent.length > 0 ? nothingFound : said.noEntries);
  }

  return pages.finish();
}
