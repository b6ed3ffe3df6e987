interface Food {
  getLocalName(): string;
  matchingPriority(query: string): number | undefined;
}

/** The foods that match, best first; equal matches by name. */
export function searchFoodItems<Item extends Food>(items: Iterable<Item>, query: string): Item[] {
  const matches: { item: Item; rank: number; name: string }[] = [];
  for (const item of items) {
    const rank = item.matchingPriority(query);
    if (rank !== undefined) {
      matches.push({ item, rank, name: item.getLocalName().toLowerCase() });
    }
  }
  matches.sort((a, b) => a.rank - b.rank || compare(a.name, b.name));
  return matches.map(({ item }) => item);
}

const compare = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);
