interface Food {
  getLocalName(): string;
  /** All that a query may be found in, in upper case. */
  searchedText(): string;
  matchingPriority(query: string): number | undefined;
}

/** The texts of lists that `sortFoodItemsByName` has made. To sort their matches once more would take longer than the search. */
const inOrder = new WeakMap<object, JoinedTexts>();

/** The foods that match, best first; equal matches by name. */
export function searchFoodItems<Item extends Food>(items: readonly Item[], query: string): Item[] {
  const texts = inOrder.get(items);
  const ranks = new Map<number, Item[]>();
  for (const item of texts ? texts.candidates(items, query) : items) {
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
  return [...ranks.entries()].sort(([a], [b]) => a - b).flatMap(([, matches]) => (texts ? matches : sortFoodItemsByName(matches)));
}

/** In the order in which a search is quickest. */
export function sortFoodItemsByName<Item extends Food>(items: readonly Item[]): Item[] {
  const named = items.map((item) => ({ item, name: item.getLocalName().toLowerCase() }));
  const sorted = named.sort((a, b) => compare(a.name, b.name)).map(({ item }) => item);
  inOrder.set(sorted, new JoinedTexts());
  return sorted;
}

const compare = (a: string, b: string) => (a < b ? -1 : a > b ? 1 : 0);

/** All that thousands of foods are called, in one text: to look through it takes a tenth of the time of asking each food. */
class JoinedTexts {
  private text = '';
  /** Where each food's part ends. */
  private readonly ends: number[] = [];

  /** All that match, and hardly another. The foods are the same each time. */
  candidates<Item extends Food>(items: readonly Item[], query: string): Item[] {
    if (this.ends.length === 0) {
      this.join(items);
    }
    const wanted = query.toUpperCase();
    let found = this.text.indexOf(wanted);
    return items.filter((_, place) => {
      const end = this.ends[place] ?? 0;
      const isHere = found >= 0 && found < end;
      if (isHere) {
        found = this.text.indexOf(wanted, end);
      }
      return isHere;
    });
  }

  private join(items: readonly Food[]): void {
    const texts = items.map((item) => item.searchedText());
    this.text = texts.join('\n');
    let end = 0;
    for (const { length } of texts) {
      end += length + 1;
      this.ends.push(end);
    }
  }
}
