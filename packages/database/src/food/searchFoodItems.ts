interface Food {
  getLocalName(): string;
  matchingPriority(query: string): number | undefined;
}

/**
 * The foods that match, best first; equal matches by name. There are few ranks, so each is sorted by itself: where the foods
 * come sorted by name, as the screens keep them, nothing is left to sort.
 */
export function searchFoodItems<Item extends Food>(items: Iterable<Item>, query: string): Item[] {
  const ranks = new Map<number, { item: Item; name: string }[]>();
  for (const item of items) {
    const rank = item.matchingPriority(query);
    if (rank !== undefined) {
      const match = { item, name: item.getLocalName().toLowerCase() };
      const equals = ranks.get(rank);
      if (equals) {
        equals.push(match);
      } else {
        ranks.set(rank, [match]);
      }
    }
  }
  return [...ranks.entries()]
    .sort(([a], [b]) => a - b)
    .flatMap(([, matches]) => matches.sort((a, b) => compare(a.name, b.name)))
    .map(({ item }) => item);
}

/** In the order in which a search is quickest. */
export function sortFoodItemsByName<Item extends Pick<Food, 'getLocalName'>>(items: readonly Item[]): Item[] {
  const named = items.map((item) => ({ item, name: item.getLocalName().toLowerCase() }));
  return named.sort((a, b) => compare(a.name, b.name)).map(({ item }) => item);
}

const compare = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);
