import { highPriorityFoodItemIds } from '@kelvo/app-config/constants';

/** What a search looks at. */
export interface SearchableFood {
  id: number;
  getLocalName(): string;
  getSynonymsArray(): string[];
}

const favoured = new Set(highPriorityFoodItemIds);

/** The shown name if it contains the query, else the first synonym that does. */
export function matchOf(food: SearchableFood, query: string): string | undefined {
  const wanted = query.toUpperCase();
  const name = food.getLocalName();
  if (name.toUpperCase().includes(wanted)) {
    return name;
  }
  return food.getSynonymsArray().find((synonym) => synonym.toUpperCase().includes(wanted));
}

/** The smaller, the better: everyday foods come before others that match as well. */
export function rankOf(food: SearchableFood, match: string, query: string): number {
  const rank = baseRank(food.getLocalName().toUpperCase(), match.toUpperCase(), query.toUpperCase());
  return favoured.has(food.id) ? rank - 5 : rank;
}

function baseRank(name: string, match: string, query: string): number {
  if (name.startsWith(query)) {
    return 10;
  }
  if (name.split(' ').some((word) => word.includes(query))) {
    return 11;
  }
  return match.startsWith(query) ? 12 : 15;
}

/** A list is compared many times for one query, so each food finds its match and its rank once. Misses are not kept. */
export class FoodMatches {
  private readonly matches = new Map<string, string>();
  private readonly ranks = new Map<string, number>();

  constructor(private readonly food: SearchableFood) {}

  matchOf(query: string): string | undefined {
    return remembered(this.matches, query, () => matchOf(this.food, query));
  }

  rankOf(query: string): number | undefined {
    return remembered(this.ranks, query, () => {
      const match = this.matchOf(query);
      return match === undefined ? undefined : rankOf(this.food, match, query);
    });
  }
}

export function remembered<Value>(known: Map<string, Value>, query: string, find: () => Value | undefined): Value | undefined {
  const value = known.get(query) ?? find();
  if (value !== undefined) {
    known.set(query, value);
  }
  return value;
}
