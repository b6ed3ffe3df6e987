import { dayIn, later, timeZoneOf, todayOf } from '../accounts';
import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Language } from '../http/language';
import { completedOn, questionnaireSlugAt } from '../questionnaires';

const TITLES: Record<Language, string[]> = {
  de: ['Wie geht es dir am Anfang?', 'Wie geht es dir jetzt?', 'Halbzeit: Wie geht es dir?', 'Wie geht es dir zum Schluss?'],
  en: ['How are you at the start?', 'How are you now?', 'Half-way: how are you?', 'How are you at the end?'],
};
/** From one of the study's questionnaires to the next, in the control group as in the programme. */
export const DAYS_BETWEEN = 28;

const isIn = ({ metadata: { groups } }: Account, ending: string) => groups.some((group) => group.endsWith(ending));

/**
 * Whether the user was in the study's control group and has the full app now. The programme then asks no study questionnaires, because the
 * answers would count as those of people without the programme.
 */
export const hasLeftControlGroup = (account: Account): boolean => isIn(account, 'sham_app_completed');

/** Whether the user is in the study's control group, which has questionnaires in place of the weeks until it gets the full app. */
export const isInControlGroup = (account: Account): boolean => isIn(account, 'control_group') && !hasLeftControlGroup(account);

/**
 * The days on which the control group's four questionnaires open: the first with the sign-up, then one every four weeks. They open at
 * midnight in the user's time zone, not at the hour of the sign-up, because the reminder comes in the morning.
 */
export function studyOpeningDays(context: ServerContext, account: Account): string[] {
  const signedUp = account.metadata.onboardingDoneOnDate ?? context.now().toISOString();
  const first = dayIn(timeZoneOf(account), Date.parse(signedUp));
  return TITLES.de.map((_, timePoint) => later(first, timePoint * DAYS_BETWEEN));
}

export function studyQuestionnaires(context: ServerContext, account: Account, language: Language) {
  const today = todayOf(context, account);
  return studyOpeningDays(context, account).map((day, timePoint) => {
    const questionnaire_slug = questionnaireSlugAt(account, timePoint);
    const progress = completedOn(context, account, questionnaire_slug) ? 1 : 0;
    return { id: timePoint + 1, title: TITLES[language][timePoint], questionnaire_slug, progress, active: day <= today };
  });
}
