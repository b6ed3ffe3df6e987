import { highPriorityFoodItemIds } from '@kelvo/app-config/constants';

/** The part of a food that a search needs. */
export interface SearchableFood {
  id: number;
  getLocalName(): string;
  getSynonymsArray(): string[];
}

const favoured = new Set(highPriorityFoodItemIds);

/**
 * Matches a food against a query. Caches the food's names as one upper-case text, and the result for the last query, because a search
 * checks thousands of foods after every typed letter.
 */
export class FoodMatcher {
  private name: string | undefined;
  private synonyms: string[] = [];
  private lines = '';
  /** The length of the upper-case name, which can be longer than the name: "ß" becomes "SS". */
  private nameLength = 0;
  private query: string | undefined;
  /** The position of the query in `lines`, or -1 if it doesn't occur. */
  private place = -1;

  constructor(private readonly food: SearchableFood) {}

  /** Lower ranks are better. `undefined` when the food doesn't match. */
  rank(query: string): number | undefined {
    this.find(query);
    return this.place < 0 ? undefined : this.rankOfPlace(query) - (favoured.has(this.food.id) ? 5 : 0);
  }

  /** The shown name if it contains the query, else the first synonym that does. */
  text(query: string): string | undefined {
    this.find(query);
    if (this.place < 0) {
      return undefined;
    }
    return this.place < this.nameLength ? this.name : this.synonyms[this.lines.slice(0, this.place).split('\n').length - 2];
  }

  /** The name and the synonyms in upper case, a line for each. */
  searchedText(): string {
    const name = this.food.getLocalName();
    if (this.name !== name) {
      this.name = name;
      this.query = undefined;
      this.synonyms = this.food.getSynonymsArray();
      this.lines = [name, ...this.synonyms].join('\n').toUpperCase();
      this.nameLength = name.toUpperCase().length;
    }
    return this.lines;
  }

  private find(query: string): void {
    const text = this.searchedText();
    if (this.query !== query) {
      this.query = query;
      this.place = text.indexOf(query.toUpperCase());
    }
  }

  private rankOfPlace(query: string): number {
    if (this.place === 0) {
      return 10;
    }
    if (this.place < this.nameLength) {
      // A query with a space can't match within a single word of the name.
      return query.includes(' ') ? 15 : 11;
    }
    return this.lines[this.place - 1] === '\n' ? 12 : 15;
  }
}
