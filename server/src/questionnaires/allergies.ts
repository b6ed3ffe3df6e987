import { type Account } from '../accounts/accountTypes';
import { tags } from '../food';
import { type Answer, findChoiceIds, idsIn, typedWordsIn } from './answers';
import { food } from './content/food';

const { allergies, intolerances } = food.questions;

/**
 * Many users confuse allergies with intolerances: "Gluten", typed as an intolerance, means the allergen. A word that the question itself
 * doesn't know is therefore looked up in the other one.
 */
function typedFoods(answers: readonly Answer[]): number[] {
  const typed = (slug: string) => typedWordsIn(answers.find(({ question }) => question === slug)?.value);
  const means = (own: typeof allergies, other: typeof allergies) => (word: string) => {
    const named = findChoiceIds(own, word);
    return named.length > 0 ? named : findChoiceIds(other, word);
  };
  return [...typed('allergies').flatMap(means(allergies, intolerances)), ...typed('intolerances').flatMap(means(intolerances, allergies))];
}

/** Updates the account's allergies whenever answers are saved: until the last question, recipes could otherwise contain the allergens. */
export function updateAllergies({ metadata }: Account, answers: readonly Answer[]): void {
  const typed = typedFoods(answers);
  for (const filter of ['allergies', 'intolerances'] as const) {
    const answer = answers.find(({ question }) => question === filter);
    const words = Object.keys(tags).filter((word) => tags[word]?.filter === filter);
    const chosen = [...idsIn(answer?.value), ...typed];
    const isMeant = (word: string) => chosen.includes(tags[word]?.id ?? NaN);
    // Without an answer to this question, its allergies stay as they are.
    metadata.allergies = metadata.allergies.filter((word) => !answer || !words.includes(word) || isMeant(word));
    metadata.allergies = [...new Set([...metadata.allergies, ...words.filter(isMeant)])];
  }
}
