/*
 * Builds the block about food that the entry questionnaires share, once, when the module loads.
 * The choices for allergies and intolerances are drawn from the food tags by their filter, so a
 * ticked answer carries the id of the tag itself. The other questions don't depend on the tags;
 * `diet` numbers its choices by position, which is why its `other` is 4.
 */
import { allergenNames, tags } from '../../food';
import { type Block, type Choice, choices, type Words } from '../model';

/** Choices that have the ids of the food tags, like the options of the recipe filters. */
const tagged = (filter: 'allergies' | 'intolerances'): Choice[] =>
  Object.entries(tags)
    .filter(([, tag]) => tag.filter === filter)
    .map(([word, { id, de, en }]) => ({ id, label: [de, en], names: allergenNames(word) }));
/**
 * Set by hand, because the choices in front of it take their ids from the tags and not from their
 * position. A tag with the id 98 or 99 would make one answer mean two things.
 */
const OTHER = 98;
/**
 * Both questions name this id in `none`, so it has to be the one that `open` gives to the last
 * choice.
 */
const NONE = 99;
/**
 * Only the labels differ between the questions: "No allergy" and "None of these" are both stored
 * as 99.
 */
const open = (other: Words, none: Words): Choice[] => [
  { id: OTHER, label: other },
  { id: NONE, label: none },
];

/** Recipes with the allergies and intolerances that are ticked here are hidden from the user. */
export const food: Block = {
  id: 12,
  name: 'food',
  title: ['Essen und Trinken', 'Food and drink'],
  explanation: ['Damit dir nur Rezepte begegnen, die du verträgst.', 'So that you only meet recipes that agree with you.'],
  minutes: 3,
  questions: {
    allergies: {
      type: 'multiple_choice',
      text: ['Gegen welche Lebensmittel bist du allergisch?', 'Which foods are you allergic to?'],
      hint: ['Rezepte mit diesen Zutaten zeigen wir dir nicht.', 'We leave out recipes with these ingredients.'],
      isImportant: true,
      choices: [...tagged('allergies'), ...open(['Etwas anderes', 'Something else'], ['Keine Allergie', 'No allergy'])],
      other: OTHER,
      none: NONE,
    },
    intolerances: {
      type: 'multiple_choice',
      text: ['Und was verträgst du nicht?', 'And what does not agree with you?'],
      isImportant: true,
      choices: [...tagged('intolerances'), ...open(['Etwas anderes', 'Something else'], ['Nichts davon', 'None of these'])],
      other: OTHER,
      none: NONE,
    },
    diet: {
      type: 'single_choice',
      text: ['Wie isst du meistens?', 'How do you eat most of the time?'],
      choices: choices(
        ['Von allem etwas', 'A bit of everything'],
        ['Ohne Fleisch', 'Without meat'],
        ['Ganz ohne Tierisches', 'Nothing from animals'],
        ['Anders', 'Another way'],
      ),
      other: 4,
    },
    meals: {
      type: 'integer',
      text: ['Wie viele Mahlzeiten isst du am Tag, kleine mitgezählt?', 'How many meals do you eat a day, counting small ones?'],
      maximum: 12,
    },
    least_trusted: {
      type: 'char',
      text: ['Welchem Lebensmittel traust du am wenigsten?', 'Which food do you trust the least?'],
      isOptional: true,
      placeholder: ['zum Beispiel Zwiebeln', 'onions, for example'],
    },
  },
};
