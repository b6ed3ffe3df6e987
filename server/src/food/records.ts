import { type Texts } from '../http/language';
import { type Reader } from '../http/reader';
import { type Food } from './foods';
import { type FilterKey, type Tag, tags } from './tags';

export const PICTURES = '/v3/food-items/pictures';

const pictureAddress = (name: string, { origin }: Reader) => `${origin}/api${PICTURES}/${name}.svg`;
const tagRecord = (tag: Tag, { language }: Reader) => ({ id: tag.id, name: tag[language] });

/** A food as the app stores it. */
export function foodRecord({ id, name, synonyms, group, tags: own, substitutes, description }: Food, reader: Reader) {
  const { language } = reader;
  return {
    id,
    name: name[language],
    synonyms: synonyms[language],
    image: pictureAddress(String(id), reader),
    group: { id: group.id, name: group[language], order: group.id, image: pictureAddress(group.picture, reader) },
    tags: own.map((tag) => tagRecord(tag, reader)),
    substitutes,
    description: description[language],
    allergens: own.flatMap((tag) => tag.allergen ?? []),
    crossReactions: [...new Set(own.flatMap((tag) => tag.crossReactions ?? []))],
  };
}

interface Filter extends Texts {
  id: number;
  key: FilterKey;
}

const filters: readonly Filter[] = [
  { id: 1, key: 'allergies', de: 'Allergien', en: 'Allergies' },
  { id: 2, key: 'crossAllergies', de: 'Kreuzallergien', en: 'Cross-allergies' },
  { id: 3, key: 'intolerances', de: 'Unverträglichkeiten', en: 'Intolerances' },
  { id: 4, key: 'stomach', de: 'Magen & Sodbrennen', en: 'Stomach & heartburn' },
  { id: 5, key: 'diet', de: 'Ernährungsweise', en: 'Diet' },
];

/** The filters of the food lists with the tags that each one can hide. */
export const filterRecords = (reader: Reader) =>
  filters.map(({ id, key, [reader.language]: name }) => ({
    id,
    name,
    online: true,
    image: pictureAddress(key, reader),
    tags: Object.values(tags)
      .filter(({ filter }) => filter === key)
      .map((tag) => tagRecord(tag, reader)),
  }));
