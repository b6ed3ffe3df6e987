import { parseFrontMatter, sections } from '../content/textFile';
import { type Food, foodById } from '../food';
import { type Texts } from '../http/language';

interface Ingredient {
  text: Texts;
  /** Omitted for water, salt and other ingredients that are not in the food tables. */
  food?: Food;
}

export interface Recipe {
  id: number;
  /** The name of the file without its extension. The picture has the same name. */
  name: string;
  title: Texts;
  /** The key of the subcategory. */
  kind: string;
  portions: number;
  /** The portions as the app shows them, such as "2 Portionen" or "12 Muffins". */
  yields: Texts;
  /** Minutes of active work. `cookingTime` is the number of minutes in which the dish cooks by itself. */
  workTime: number;
  cookingTime: number;
  /** Easy to digest, also in a flare-up. */
  isGentle: boolean;
  ingredients: readonly Ingredient[];
  preparation: Texts;
  tips: Texts;
}

const bothOf = (text: string): Texts => {
  const [de = '', en = ''] = text.split(' | ');
  return { de, en };
};

function ingredientOf(line: string): Ingredient {
  const [, id, text = ''] = /^- (?:(\d+) \| )?(.+ \| .+)$/.exec(line) ?? [];
  const food = foodById.get(Number(id));
  if (!text || (id && !food)) {
    throw new Error(`This is no ingredient: ${line}`);
  }
  return { text: bothOf(text), ...(food && { food }) };
}

/** Parses the file of a recipe. README.md describes its format. */
export function readRecipe(name: string, content: string): Recipe {
  const { fields, body } = parseFrontMatter(content);
  const [title, ...others] = sections(body, 1).parts;
  const { before, parts } = sections(title?.text ?? '', 2);
  const part = (heading: string) => parts.find((one) => one.title === heading)?.text ?? '';
  const [work, cooking] = (fields.minutes ?? '').split(' + ').map(Number);
  const [id, portions] = [Number(fields.id), parseInt(fields.portions ?? '', 10)];
  if (!title || others.length > 0 || !fields.kind || !id || !portions || !work || cooking === undefined) {
    throw new Error(`The recipe "${name}" needs a title, and a head with id, kind, portions and minutes.`);
  }
  return {
    id,
    name,
    title: bothOf(title.title),
    kind: fields.kind,
    portions,
    yields: fields.portions?.includes(' | ') ? bothOf(fields.portions) : { de: `${portions} Portionen`, en: `${portions} servings` },
    workTime: work,
    cookingTime: cooking,
    isGentle: fields.gentle === 'yes',
    ingredients: before.split('\n').map(ingredientOf),
    preparation: { de: part('Zubereitung'), en: part('Preparation') },
    tips: { de: part('Tipps'), en: part('Tips') },
  };
}
