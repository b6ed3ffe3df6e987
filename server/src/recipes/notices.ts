import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Body } from '../http/body';
import { Refusal } from '../http/refusal';
import { entryQuestionnaireCompletedOn } from '../questionnaires';

interface Told {
  /** Whether the app has shown that the entry questionnaire improves the choice of recipes. */
  ofQuestionnaire?: boolean;
  /** Whether the app has shown that the answers to the questionnaire filter the recipes. */
  ofFilters?: boolean;
  /** The choice of recipes that the user was last told about: `gentle` in a flare-up, otherwise `usual`. */
  ofChoice?: 'gentle' | 'usual';
}

const told = (context: ServerContext, account: Account) => context.personal<Told>(account, 'recipeNotices', () => ({}));

/** The notices that the app has to show. Each is due until the app reports it as shown. */
export function notices(context: ServerContext, account: Account) {
  const { ofQuestionnaire = false, ofFilters = false, ofChoice } = told(context, account);
  const { groups } = account.metadata;
  const isInFlareUp = groups.includes('flare_up');
  const hasAnswered = entryQuestionnaireCompletedOn(context, account) !== undefined;
  return {
    showCompleteT0ReminderModal: !hasAnswered && !ofQuestionnaire,
    showIntroToFiltersModal: hasAnswered && !ofFilters,
    // Both notices say that the user's allergens are left out. Before the questionnaire is answered, the server doesn't know the allergens.
    showSymptomFlareUpInfoModal: hasAnswered && isInFlareUp && ofChoice !== 'gentle',
    showPostFlareUpInfoModal:
      hasAnswered && !isInFlareUp && (ofChoice === 'gentle' || (groups.includes('post_flare_up') && ofChoice === undefined)),
  };
}

const shown: Readonly<Record<string, Told>> = {
  showCompleteT0ReminderModal: { ofQuestionnaire: true },
  showIntroToFiltersModal: { ofFilters: true },
  showSymptomFlareUpInfoModal: { ofChoice: 'gentle' },
  showPostFlareUpInfoModal: { ofChoice: 'usual' },
} satisfies Record<keyof ReturnType<typeof notices>, Told>;

export function markNoticeShown(context: ServerContext, account: Account, { modal_title: name }: Body): void {
  if (typeof name !== 'string' || !Object.hasOwn(shown, name)) {
    throw new Refusal(400, { detail: 'There is no such notice.' });
  }
  Object.assign(told(context, account), shown[name]);
}
