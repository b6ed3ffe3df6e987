import { dayIn } from '../../accounts';
import { csvOf } from '../../http/csv';
import { type Language } from '../../http/language';
import { inWords } from '../model';
import { type Completed } from '../submissions';
import { resultsOf } from './results';
import { reportTexts } from './texts';

/** For spreadsheets: a row for each score of each report, with the user's own days. */
export function reportTable(reports: readonly Completed[], language: Language, timeZone: string): string {
  const said = reportTexts[language];
  const rows = reports.flatMap((report) =>
    resultsOf(report, language).map(({ title, shown, isHighGood }) => [
      inWords(report.questionnaire.name, language),
      dayIn(timeZone, Date.parse(report.submission.completed)),
      title,
      shown,
      isHighGood ? said.high : said.low,
      said.sample, // in each row: a table is sorted and cut
    ]),
  );
  const head = [said.questionnaire, said.completed, said.score, said.result, said.better, said.note];
  return csvOf([head, ...rows], language);
}
