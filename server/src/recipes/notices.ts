import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { type Body } from '../http/body';
import { Refusal } from '../http/refusal';
import { entryAnsweredOn } from '../questionnaires';

interface Told {
  /** That the entry questionnaire would help. */
  ofQuestionnaire?: boolean;
  /** That its answers choose the recipes. */
  ofFilters?: boolean;
  /** The choice that the user heard of last: in a flare-up it is a gentle one. */
  ofChoice?: 'gentle' | 'usual';
}

const told = (context: ServerContext, account: Account) => context.personal<Told>(account, 'recipeNotices', () => ({}));

/** What the app has to tell the user; each is due until the app reports it as shown. */
export function notices(context: ServerContext, account: Account) {
  const { ofQuestionnaire = false, ofFilters = false, ofChoice } = told(context, account);
  const { groups } = account.metadata;
  const isInFlareUp = groups.includes('flare_up');
  const hasAnswered = entryAnsweredOn(context, account) !== undefined;
  return {
    showCompleteT0ReminderModal: !hasAnswered && !ofQuestionnaire,
    showIntroToFiltersModal: hasAnswered && !ofFilters,
    // Both say that the recipes leave out what he is allergic to. Nobody knows that before the questionnaire.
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

export function noteShown(context: ServerContext, account: Account, { modal_title: name }: Body): void {
  if (typeof name !== 'string' || !Object.hasOwn(shown, name)) {
    throw new Refusal(400, { detail: 'There is no such notice.' });
  }
  Object.assign(told(context, account), shown[name]);
}
