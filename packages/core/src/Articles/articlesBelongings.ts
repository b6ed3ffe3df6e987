import { type Belongings } from '../Effects';

export const articlesBelongings: Belongings = {
  records: { Article: { properties: ['progress'], onlyHere: false }, SavedSymptom: true },
};
