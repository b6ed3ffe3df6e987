import { useSelector } from 'react-redux';

import { type WithAccountInfo } from '../../../Account';

interface Food {
  allergens?: readonly (string | null)[];
  crossReactions?: readonly (string | null)[];
}

/** Whether the user is allergic to a food, or may react to it because of another allergy. */
export function useAllergyWarnings({ allergens = [], crossReactions = [] }: Food) {
  const allergies = useSelector(({ accountInfo }: WithAccountInfo) => accountInfo.allergies);
  const isAmong = (reactions: readonly (string | null)[]) => reactions.some((reaction) => allergies.includes(reaction));
  return { isAllergen: isAmong(allergens), isCrossAllergen: isAmong(crossReactions) };
}
