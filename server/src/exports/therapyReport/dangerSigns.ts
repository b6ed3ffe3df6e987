import { DAY_MS, timeZoneOf } from '../../accounts';
import { type Account } from '../../accounts/accountTypes';
import { type ServerContext } from '../../context';
import { formatDay } from '../../http/formatDay';
import { type Language } from '../../http/language';
import { type ReportPages } from '../../pdf';
import { reportedSymptoms } from '../../programmes';
import { completedQuestionnaires, dangerHeading, dangerSignsIn, unfinishedQuestionnaires } from '../../questionnaires';
import { DAYS } from './symptoms';
import { therapyTexts } from './texts';

/** Writes the danger signs from questionnaires and symptom checks into the report. Returns false when there are none. */
export function writeDangerSigns(pages: ReportPages, context: ServerContext, account: Account, language: Language): boolean {
  const said = therapyTexts[language];
  const timeZone = timeZoneOf(account);
  const answered = [...completedQuestionnaires(context, account).slice(-1), ...unfinishedQuestionnaires(context, account)].flatMap(
    (report) => dangerSignsIn(report, timeZone, language),
  );
  const ticked = reportedSymptoms(context, account, context.now().getTime() - DAYS * DAY_MS, language);
  if (answered.length === 0 && ticked.length === 0) {
    return false;
  }
  pages.heading(dangerHeading(language));
  for (const { signs, title } of answered) {
    pages.paragraph(signs, title);
  }
  if (ticked.length > 0) {
    const rows = ticked.map(({ name, started, reported }) => [
      name,
      started ? formatDay(started, language, 'UTC') : said.notGiven,
      reported ? formatDay(reported, language, timeZone) : '–',
    ]);
    pages.table([95, 95], [[said.symptomCheck, said.started, said.reported], ...rows]);
  }
  return true;
}
