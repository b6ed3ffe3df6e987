import { type Account } from '../accounts/accountTypes';
import { tags } from '../food';
import { type Answer, idsIn, namedIn } from './answers';
import { food } from './content/food';

/** What the account must avoid, as just answered. It counts at once: recipes with it could hurt, also before the last question. */
export function noteAllergies({ metadata }: Account, answers: readonly Answer[]): void {
  for (const filter of ['allergies', 'intolerances'] as const) {
    const answer = answers.find(({ question }) => question === filter);
    if (answer) {
      const chosen = [...idsIn(answer.value), ...namedIn(food.questions[filter], answer.value)];
      const words = Object.keys(tags).filter((word) => tags[word]?.filter === filter);
      const others = metadata.allergies.filter((word) => !words.includes(word));
      metadata.allergies = [...others, ...words.filter((word) => chosen.includes(tags[word]?.id ?? NaN))];
    }
  }
}
