import { dayIn } from '../../accounts';
import { csvOf } from '../../http/csv';
import { type Language } from '../../http/language';
import { pickText } from '../model';
import { type Completed } from '../submissions';
import { resultsOf } from './results';
import { reportTexts } from './texts';

/** A CSV table with a row for each score of each report, dated in the user's time zone. */
export function reportTable(reports: readonly Completed[], language: Language, timeZone: string): string {
  const said = reportTexts[language];
  const rows = reports.flatMap((report) =>
    resultsOf(report, language).map(({ title, shown, isHighGood }) => [
      pickText(report.questionnaire.name, language),
      dayIn(timeZone, Date.parse(report.submission.completed)),
      title,
      shown,
      isHighGood ? said.high : said.low,
      said.sample, // in each row, because users may sort the table or copy parts of it
    ]),
  );
  const head = [said.questionnaire, said.completed, said.score, said.result, said.better, said.note];
  return csvOf([head, ...rows], language);
}
