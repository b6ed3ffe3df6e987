interface Food {
  getLocalName(): string;
  matchingPriority(query: string): number | undefined;
}

/** Lists that `sortFoodItemsByName` has made. To sort their matches once more would take longer than the search. */
const inOrder = new WeakSet<object>();

/** The foods that match, best first; equal matches by name. */
export function searchFoodItems<Item extends Food>(items: readonly Item[], query: string): Item[] {
  const ranks = new Map<number, Item[]>();
  for (const item of items) {
    const rank = item.matchingPriority(query);
    if (rank !== undefined) {
      const equals = ranks.get(rank);
      if (equals) {
        equals.push(item);
      } else {
        ranks.set(rank, [item]);
      }
    }
  }
  const isSorted = inOrder.has(items);
  return [...ranks.entries()].sort(([a], [b]) => a - b).flatMap(([, matches]) => (isSorted ? matches : sortFoodItemsByName(matches)));
}

/** In the order in which a search is quickest. */
export function sortFoodItemsByName<Item extends Pick<Food, 'getLocalName'>>(items: readonly Item[]): Item[] {
  const named = items.map((item) => ({ item, name: item.getLocalName().toLowerCase() }));
  const sorted = named.sort((a, b) => compare(a.name, b.name)).map(({ item }) => item);
  inOrder.add(sorted);
  return sorted;
}

const compare = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);
