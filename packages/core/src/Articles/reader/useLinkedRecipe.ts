import { mapRealmRecipeToRecipe, useQuery as useRecords } from '@kelvo/database';
import { useQuery } from '@tanstack/react-query';

import { type V2Recipe } from '../../Api';
import { recipeDetails } from '../../Features/PersonalizedRecipes';

export type LinkedRecipe = Partial<Pick<V2Recipe, 'id' | 'name' | 'image'>>;

/** From the device where it is stored, else from the server. */
export function useLinkedRecipe(id?: number | null): LinkedRecipe | undefined {
  const [stored] = useRecords('Recipe', ['id == $0', id ?? null]);
  const { data } = useQuery({ ...recipeDetails(id ?? 0), enabled: Boolean(id) && !stored });
  return stored ? mapRealmRecipeToRecipe(stored) : data;
}
