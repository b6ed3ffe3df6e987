import { dayText } from '../../http/dayText';
import { type Language } from '../../http/language';
import { type Completed } from '../submissions';
import { signsOf } from './results';
import { reportTexts } from './texts';

export const dangerHeading = (language: Language): string => reportTexts[language].signsDanger;

/** What the latest questionnaire found that needs a doctor, worded for a report for him. */
export function latestDangerSigns(reports: readonly Completed[], timeZone: string, language: Language) {
  const latest = reports.at(-1);
  const signs = latest ? signsOf(latest, language).signsDanger : [];
  if (!latest || signs.length === 0) {
    return undefined;
  }
  return {
    title: `${reportTexts[language].questionnaire}, ${dayText(latest.submission.completed, language, timeZone)}`,
    signs: signs.map(({ name }) => name).join(', '),
  };
}
