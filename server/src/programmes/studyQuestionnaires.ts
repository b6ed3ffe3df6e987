import { DAY_MS } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Language } from '../http/language';
import { completedOn, questionnaireSlugAt } from '../questionnaires';

const TITLES: Record<Language, string[]> = {
  de: ['Wie geht es dir am Anfang?', 'Wie geht es dir jetzt?', 'Halbzeit: Wie geht es dir?', 'Wie geht es dir zum Schluss?'],
  en: ['How are you at the start?', 'How are you now?', 'Half-way: how are you?', 'How are you at the end?'],
};
const FOUR_WEEKS_MS = 28 * DAY_MS;

/** The study's control group has questionnaires in place of the weeks, until the study is over for them. */
export const isInControlGroup = ({ metadata: { groups } }: Account): boolean =>
  groups.some((group) => group.endsWith('control_group')) && !groups.some((group) => group.endsWith('sham_app_completed'));

/** How many of the study's four questionnaires have opened: the first with the sign-up, then one every four weeks. */
export function countOpenedQuestionnaires({ metadata }: Account, now: Date): number {
  const joined = Date.parse(metadata.onboardingDoneOnDate ?? now.toISOString());
  return Math.min(Math.floor((now.getTime() - joined) / FOUR_WEEKS_MS) + 1, TITLES.de.length);
}

export function studyQuestionnaires(context: ServerContext, account: Account, language: Language) {
  const open = countOpenedQuestionnaires(account, context.now());
  return TITLES[language].map((title, index) => {
    const questionnaire_slug = questionnaireSlugAt(account, index);
    const progress = completedOn(context, account, questionnaire_slug) ? 1 : 0;
    return { id: index + 1, title, questionnaire_slug, progress, active: index < open };
  });
}
