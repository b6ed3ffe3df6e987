import { type Account } from '../../accounts/accountTypes';
import { type ServerContext } from '../../context';
import { foodById } from '../../food';
import { type Language } from '../../http/language';
import { favouritesOf, recipeById } from '../../recipes';
import { type Entry, type MealItem, ownFoods } from '../../tracking';
import { foodsIn, medicationIn } from './journalTable';
import { archiveTexts } from './texts';

interface Eaten {
  entries: readonly Entry[];
  meals: readonly MealItem[];
}

/** The names of the user's own foods, favourites and medications. The JSON files contain only ids for many of them. */
export function foodTable(context: ServerContext, account: Account, { entries, meals }: Eaten, language: Language): string[][] {
  const said = archiveTexts[language];
  const favouriteMeals = meals.filter(({ isFavourite, deleted }) => isFavourite && !deleted);
  const names: readonly (readonly [kind: string, names: readonly string[]])[] = [
    [said.ownFood, ownFoods(context, account).map(({ name }) => name)],
    [said.favouriteFood, account.metadata.favouriteFoodItems.flatMap((id) => foodById.get(id)?.name[language] ?? [])],
    [said.favouriteRecipe, favouritesOf(context, account).flatMap((id) => recipeById(id)?.title[language] ?? [])],
    [said.favouriteMeal, favouriteMeals.map((meal) => [meal.name, foodsIn(meal, language).join(', ')].filter(Boolean).join(': '))],
    [said.medication, [...new Set(entries.map(medicationIn))].filter(Boolean).toSorted()],
  ];
  return [[said.kind, said.name], ...names.flatMap(([kind, all]) => all.map((name) => [kind, name]))];
}
