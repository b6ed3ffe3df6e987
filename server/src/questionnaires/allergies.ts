import { type Account } from '../accounts/accountTypes';
import { tags } from '../food';
import { type Answer, idsIn, namedBy, typedIn } from './answers';
import { food } from './content/food';

const { allergies, intolerances } = food.questions;

/** Many know no difference between the two: who types "Gluten" where intolerances are asked for means the allergen. */
function typedFoods(answers: readonly Answer[]): number[] {
  const typed = (slug: string) => typedIn(answers.find(({ question }) => question === slug)?.value);
  const means = (own: typeof allergies, other: typeof allergies) => (word: string) => {
    const named = namedBy(own, word);
    return named.length > 0 ? named : namedBy(other, word);
  };
  return [...typed('allergies').flatMap(means(allergies, intolerances)), ...typed('intolerances').flatMap(means(intolerances, allergies))];
}

/** What the account must avoid, as just answered. It counts at once: recipes with it could hurt, also before the last question. */
export function noteAllergies({ metadata }: Account, answers: readonly Answer[]): void {
  const typed = typedFoods(answers);
  for (const filter of ['allergies', 'intolerances'] as const) {
    const answer = answers.find(({ question }) => question === filter);
    const words = Object.keys(tags).filter((word) => tags[word]?.filter === filter);
    const chosen = [...idsIn(answer?.value), ...typed];
    const isMeant = (word: string) => chosen.includes(tags[word]?.id ?? NaN);
    // What was not asked yet stays as it is.
    metadata.allergies = metadata.allergies.filter((word) => !answer || !words.includes(word) || isMeant(word));
    metadata.allergies = [...new Set([...metadata.allergies, ...words.filter(isMeant)])];
  }
}
