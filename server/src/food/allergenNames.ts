import { type Texts } from '../http/language';

/** The words that users may type for a tag, by the key of the tag. They are in lower case and compared with whole words. */
const table: Readonly<Record<string, Texts>> = {
  gluten: { de: 'gluten getreide roggen gerste hafer zöliakie', en: 'gluten cereal cereals rye barley oat oats coeliac celiac' },
  wheat: { de: 'weizen weizenmehl dinkel', en: 'wheat spelt' },
  milk: {
    de: 'milch kuhmilch milcheiweiß milcheiweiss kuhmilcheiweiß kuhmilcheiweiss milchprotein milchprodukte casein kasein molke joghurt käse quark sahne butter',
    en: 'milk dairy casein whey yoghurt yogurt cheese cream butter',
  },
  egg: { de: 'ei eier hühnerei hühnereier hühnereiweiß hühnereiweiss eiweiß eiweiss eiklar eigelb', en: 'egg eggs' },
  peanut: { de: 'erdnuss erdnuß erdnüsse erdnussbutter', en: 'peanut peanuts groundnuts' },
  nuts: {
    de: 'nuss nuß nüsse schalenfrucht schalenfrüchte walnuss walnüsse baumnuss baumnüsse haselnuss haselnüsse haselnusskerne walnusskerne mandel mandeln cashew cashews cashewkerne cashewnüsse pistazie pistazien pekannuss pekannüsse paranuss paranüsse macadamia macadamianüsse',
    en: 'nut nuts walnut walnuts hazelnut hazelnuts almond almonds cashew cashews pistachio pistachios pecan pecans macadamia macadamias',
  },
  soy: { de: 'soja sojabohne sojabohnen sojamilch tofu', en: 'soy soya soybean soybeans tofu' },
  fish: { de: 'fisch fische lachs thunfisch kabeljau forelle hering makrele', en: 'fish salmon tuna cod trout herring mackerel' },
  crustaceans: {
    de: 'krebstier krebstiere krustentier krustentiere krebs krebse schalentiere meeresfrüchte garnele garnelen krabbe krabben shrimp shrimps scampi hummer',
    en: 'crustacean crustaceans shellfish seafood prawn prawns shrimp shrimps crab crabs lobster scampi',
  },
  molluscs: {
    de: 'weichtier weichtiere meeresfrüchte muschel muscheln auster austern tintenfisch tintenfische schnecken',
    en: 'mollusc molluscs mollusk mollusks shellfish seafood mussel mussels clam clams oyster oysters squid octopus snails',
  },
  celery: { de: 'sellerie knollensellerie staudensellerie selleriesalz', en: 'celery celeriac' },
  mustard: { de: 'senf', en: 'mustard' },
  sesame: { de: 'sesam sesamsamen sesamöl tahini tahin', en: 'sesame tahini' },
  lupin: { de: 'lupine lupinen', en: 'lupin lupins' },

  lactose: { de: 'laktose lactose milchzucker milch milchprodukte', en: 'lactose milk dairy' },
  fructose: { de: 'fruktose fructose fruchtzucker', en: 'fructose' },
  fructans: { de: 'fruktane fruktan fructane', en: 'fructans fructan' },
  galactans: { de: 'galaktane galaktan', en: 'galactans galactan' },
  sorbitol: { de: 'sorbit sorbitol', en: 'sorbitol' },
  mannitol: { de: 'mannit mannitol', en: 'mannitol' },
  histamine: { de: 'histamin', en: 'histamine' },
  sulphites: { de: 'sulfit sulfite', en: 'sulphite sulphites sulfites' },
};

const COMPOUNDS = ['', 'allergie', 'unverträglichkeit', 'intoleranz', 'malabsorption'];

/** Adds compounds such as "Nussallergie", and forms such as "Nüssen". "Ei" (egg) gets no "n", because "ein" is the German for "a". */
const formsOf = (name: string) => [...COMPOUNDS.map((ending) => name + ending), ...(/er?$/.test(name) ? [`${name}n`] : [])];

/** The words for a tag in both languages, because some users type English words in the German app. */
export function allergenNames(tag: string): readonly string[] {
  const { de = '', en = '' } = table[tag] ?? {};
  return [...de.split(' ').flatMap(formsOf), ...en.split(' ')];
}
