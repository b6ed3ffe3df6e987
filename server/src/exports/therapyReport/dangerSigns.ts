import { DAY_MS, zoneOf } from '../../accounts';
import { type Account } from '../../accounts/accountTypes';
import { type ServerContext } from '../../context';
import { dayText } from '../../http/dayText';
import { type Language } from '../../http/language';
import { type ReportPages } from '../../pdf';
import { reportedSymptoms } from '../../programmes';
import { dangerHeading, latestDangerSigns, reportsOf } from '../../questionnaires';
import { DAYS } from './symptoms';
import { therapyTexts } from './texts';

/** What the user has named in a questionnaire or in the symptom check that needs a doctor. False where there is nothing. */
export function writeDangerSigns(pages: ReportPages, context: ServerContext, account: Account, language: Language): boolean {
  const said = therapyTexts[language];
  const timeZone = zoneOf(account);
  const answered = latestDangerSigns(reportsOf(context, account), timeZone, language);
  const ticked = reportedSymptoms(context, account, context.now().getTime() - DAYS * DAY_MS, language);
  if (!answered && ticked.length === 0) {
    return false;
  }
  pages.heading(dangerHeading(language));
  if (answered) {
    pages.paragraph(answered.signs, answered.title);
  }
  if (ticked.length > 0) {
    const rows = ticked.map(({ name, started, reported }) => [
      name,
      started ? dayText(started, language, 'UTC') : said.notGiven,
      reported ? dayText(reported, language, timeZone) : '–',
    ]);
    pages.table([95, 95], [[said.symptomCheck, said.started, said.reported], ...rows]);
  }
  return true;
}
