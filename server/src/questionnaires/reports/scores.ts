import { formatDay } from '../../http/formatDay';
import { type Language } from '../../http/language';
import { type ReportPages } from '../../pdf';
import { type Completed } from '../submissions';
import { resultsOf } from './results';
import { reportTexts } from './texts';

/** Writes into a report for the doctor how the scores have changed. */
export function writeScores(pages: ReportPages, reports: readonly Completed[], timeZone: string, language: Language): void {
  const said = reportTexts[language];
  pages.heading(said.scores);
  pages.paragraph(said.range);
  const columns = reports.map((report) => resultsOf(report, language));
  const share = Math.min(70, 250 / reports.length);
  pages.table(
    [...reports.map(() => share), 60],
    [
      [said.score, ...reports.map(({ submission }) => formatDay(submission.completed, language, timeZone)), said.better],
      ...(columns.at(-1) ?? []).map(({ name, title, isHighGood }) => [
        title,
        ...columns.map((results) => String(results.find((result) => result.name === name)?.shown ?? '–')),
        isHighGood ? said.high : said.low,
      ]),
    ],
  );
}
