import { highPriorityFoodItemIds } from '@kelvo/app-config/constants';

/** What a search looks at. */
export interface SearchableFood {
  id: number;
  getLocalName(): string;
  getSynonymsArray(): string[];
}

interface Match {
  query: string;
  /** The shown name if it contains the query, else the first synonym that does. */
  text: string;
  /** The smaller, the better. */
  rank: number;
}

const favoured = new Set(highPriorityFoodItemIds);

/**
 * A search asks thousands of foods, and a sort asks each many times: so a food keeps its texts in upper case and its answer
 * to the last query.
 */
export class FoodMatcher {
  private name: string | undefined;
  private upperName = '';
  private synonyms: string[] = [];
  private upperSynonyms: string[] = [];
  private last: Match | undefined;

  constructor(private readonly food: SearchableFood) {}

  match(query: string): Match | undefined {
    if (this.last?.query !== query) {
      this.last = this.find(query);
    }
    return this.last;
  }

  private find(query: string): Match | undefined {
    this.readTexts();
    const wanted = query.toUpperCase();
    const place = this.upperName.indexOf(wanted);
    if (place >= 0) {
      // A word of the name can't contain a query with a blank.
      return this.ranked(query, this.name ?? '', place === 0 ? 10 : wanted.includes(' ') ? 15 : 11);
    }
    const index = this.upperSynonyms.findIndex((synonym) => synonym.includes(wanted));
    const synonym = this.synonyms[index];
    return synonym === undefined ? undefined : this.ranked(query, synonym, this.upperSynonyms[index]?.startsWith(wanted) ? 12 : 15);
  }

  private ranked(query: string, text: string, rank: number): Match {
    return { query, text, rank: favoured.has(this.food.id) ? rank - 5 : rank };
  }

  private readTexts(): void {
    const name = this.food.getLocalName();
    if (this.name !== name) {
      this.name = name;
      this.upperName = name.toUpperCase();
      this.synonyms = this.food.getSynonymsArray();
      this.upperSynonyms = this.synonyms.map((synonym) => synonym.toUpperCase());
    }
  }
}
