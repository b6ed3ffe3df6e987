import { formatDay } from '../../http/formatDay';
import { type Language } from '../../http/language';
import { type Answered, lastChangeOf } from '../submissions';
import { signsOf } from './results';
import { reportTexts } from './texts';

export const dangerHeading = (language: Language): string => reportTexts[language].signsDanger;

/** The danger signs of a questionnaire as an entry of the doctor's report; empty when there are none. */
export function dangerSignsIn(report: Answered, timeZone: string, language: Language) {
  const signs = signsOf(report, language).signsDanger.map(({ name }) => name);
  const answered = report.submission.completed ?? lastChangeOf(report.submission);
  const title = `${reportTexts[language].questionnaire}, ${formatDay(answered, language, timeZone)}`;
  return signs.length > 0 ? [{ title, signs: signs.join(', ') }] : [];
}
