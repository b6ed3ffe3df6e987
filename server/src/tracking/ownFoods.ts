import { type Account } from '../accounts/accountTypes';
import { type ServerContext } from '../context';
import { journalOf } from './journal';

/** The foods that the user has created. The server receives them only as parts of meals. */
export function ownFoods(context: ServerContext, account: Account): { realmIdString: string; name: string }[] {
  const { entries, meals } = journalOf(context, account);
  const withOwn = { containing: '"customFoodItems":[{' };
  const all = [...meals.some(withOwn), ...entries.some(withOwn).flatMap((entry) => entry.mealItems ?? [])];
  const names = new Map(all.flatMap((meal) => meal.customFoodItems ?? []).map(({ realmIdString, name }) => [realmIdString, name]));
  return [...names].map(([realmIdString, name]) => ({ realmIdString, name }));
}
