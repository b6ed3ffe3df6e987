import { dayText } from '../../http/dayText';
import { type Language } from '../../http/language';
import { type ReportPages } from '../../pdf';
import { type Completed } from '../submissions';
import { signsOf } from './results';
import { reportTexts } from './texts';

/** What the latest questionnaire found that needs a doctor, in a report for him. */
export function writeDangerSigns(pages: ReportPages, reports: readonly Completed[], timeZone: string, language: Language): void {
  const latest = reports.at(-1);
  const signs = latest ? signsOf(latest, language).signsDanger : [];
  if (latest && signs.length > 0) {
    const said = reportTexts[language];
    pages.heading(said.signsDanger);
    const title = `${said.questionnaire}, ${dayText(latest.submission.completed, language, timeZone)}`;
    pages.paragraph(signs.map(({ name }) => name).join(', '), title);
  }
}
