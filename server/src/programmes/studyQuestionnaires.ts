import { type Account } from '../accounts/accountTypes';
import { type Language } from '../http/language';
import { entryQuestionnaireOf } from '../questionnaires';

const TITLES: Record<Language, string[]> = {
  de: ['Wie geht es dir am Anfang?', 'Wie geht es dir jetzt?', 'Halbzeit: Wie geht es dir?', 'Wie geht es dir zum Schluss?'],
  en: ['How are you at the start?', 'How are you now?', 'Half-way: how are you?', 'How are you at the end?'],
};
const FOUR_WEEKS_MS = 28 * 86400_000;

/** The control group's questionnaires: one every four weeks, each open once its time has come. */
export function studyQuestionnaires(account: Account, now: Date, language: Language) {
  const joined = Date.parse(account.metadata.onboardingDoneOnDate ?? now.toISOString());
  return TITLES[language].map((title, index) => ({
    id: index + 1,
    title,
    questionnaire_slug: entryQuestionnaireOf(account),
    progress: 0,
    active: now.getTime() >= joined + index * FOUR_WEEKS_MS,
  }));
}
