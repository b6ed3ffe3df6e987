import { highPriorityFoodItemIds } from '@kelvo/app-config/constants';

/** What a search looks at. */
export interface SearchableFood {
  id: number;
  getLocalName(): string;
  getSynonymsArray(): string[];
}

const favoured = new Set(highPriorityFoodItemIds);

/**
 * A search asks thousands of foods with each letter: so a food keeps its texts in upper case, all in one, and its answer to the
 * last query.
 */
export class FoodMatcher {
  private name: string | undefined;
  private synonyms: string[] = [];
  private lines = '';
  /** In upper case, where some letters become two. */
  private nameLength = 0;
  private query: string | undefined;
  /** Where the query begins in the lines. */
  private place = -1;

  constructor(private readonly food: SearchableFood) {}

  /** The smaller, the better. */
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
      // A word of the name can't contain a query with a blank.
      return query.includes(' ') ? 15 : 11;
    }
    return this.lines[this.place - 1] === '\n' ? 12 : 15;
  }
}
