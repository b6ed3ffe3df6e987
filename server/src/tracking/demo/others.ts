import { every, livingWith, type Meals } from './livingWith';

const breakfasts: Meals = [
  { name: 'Porridge mit Banane', foods: [5504, 3272] },
  { name: 'Brot mit Ei', foods: [1401, 3096] },
  { name: 'Reiswaffeln mit Erdnussmus', foods: [1326, 2410] },
];
const mildMeals: Meals = [
  { name: 'Hähnchen mit Reis', foods: [3222, 3275, 3013] },
  { name: 'Lachs mit Kartoffeln', foods: [3083, 3186, 3091] },
  { name: 'Kartoffelpüree mit Karotten', foods: [1328, 3013] },
  { name: 'Omelett mit Zucchini', foods: [3096, 3208] },
];
/** The defaults for the journals of the demo users below. */
const usual = { breakfasts, meals: mildMeals, stool: { usual: [57, 42, 57], bad: 85 } } as const;

/** Jonas has Crohn’s disease. His bad days come from stress, not from food. */
export const jonas = livingWith({
  ...usual,
  isBad: every(4, 2),
  isThin: every(11),
  complaints: ['pain', 'bloating', 'otherPain'],
  stool: { usual: [57, 71, 57], bad: 100 },
  isStressed: true,
});

/** Ute has ulcerative colitis. Her bad days come from milk. */
export const ute = livingWith({
  ...usual,
  badMeals: [
    { name: 'Milchreis mit Sahne', foods: [1515, 3140, 3041] },
    { name: 'Pfannkuchen und ein Glas Milch', foods: [1417, 3140] },
  ],
  isBad: every(6, 1),
  isThin: every(9, 5),
  complaints: ['pain', 'stomachPain'],
});

/** Frida is in a flare-up. Her bad days come from raw vegetables and wholemeal bread. */
export const frida = livingWith({
  ...usual,
  badMeals: [
    { name: 'Rohkostteller mit Vollkornbrot', foods: [3008, 1012, 3094] },
    { name: 'Krautsalat mit Vollkornbrot', foods: [2742, 3094] },
  ],
  isBad: every(3, 1),
  isThin: every(8, 4),
  complaints: ['pain', 'bloating'],
  stool: { usual: [71, 85], bad: 100 },
});

/** Paul has Crohn’s disease, and his flare-up is over. His bad days come from spicy food. */
export const paul = livingWith({
  ...usual,
  badMeals: [
    { name: 'Chili con Carne', foods: [2717, 1054] },
    { name: 'Hähnchencurry, sehr scharf', foods: [2716, 1054] },
  ],
  isBad: every(7, 3),
  isThin: every(13, 5),
  complaints: ['stomachPain', 'pain'],
});

/** Stella's bad days come from wheat. */
export const stella = livingWith({
  ...usual,
  breakfasts: [
    { name: 'Porridge mit Heidelbeeren', foods: [5504, 1102] },
    { name: 'Joghurt mit Erdbeeren', foods: [1502, 3012] },
  ],
  badMeals: [
    { name: 'Nudeln mit Pesto', foods: [3739, 2406] },
    { name: 'Nudelauflauf', foods: [3739, 3137] },
  ],
  isBad: every(5, 3),
  isThin: every(10, 3),
  complaints: ['bloating', 'fullness', 'pain'],
});

/** Carla's bad days come from sweeteners. */
export const carla = livingWith({
  ...usual,
  badMeals: [
    { name: 'Salat, danach Kaugummi', foods: [3155, 2528] },
    { name: 'Reis mit Gemüse, danach Kaugummi', foods: [3275, 3208, 2528] },
  ],
  isBad: every(6, 4),
  isThin: every(15, 13),
  complaints: ['bloating', 'pain'],
});

/** Gesa's bad days come from apples and pears. */
export const gesa = livingWith({
  ...usual,
  badMeals: [
    { name: 'Pfannkuchen mit Apfelmus', foods: [1418, 1140, 3005] },
    { name: 'Obstsalat', foods: [3005, 1101] },
  ],
  isBad: every(5, 1),
  isThin: every(12, 6),
  complaints: ['bloating', 'pain'],
});

/** Nora's bad days come from pulses. */
export const nora = livingWith({
  ...usual,
  badMeals: [
    { name: 'Chili mit Kidneybohnen', foods: [1206, 3275] },
    { name: 'Wrap mit Kidneybohnen', foods: [1206, 1414] },
  ],
  isBad: every(8, 2),
  isThin: every(14, 11),
  complaints: ['bloating', 'fullness'],
  since: 50,
});

/** Ole's bad days come from fried food. */
export const ole = livingWith({
  ...usual,
  badMeals: [
    { name: 'Schnitzel mit Pommes', foods: [1811, 1327] },
    { name: 'Currywurst mit Pommes', foods: [1909, 1327] },
  ],
  isBad: every(7, 5),
  isThin: every(9, 4),
  complaints: ['pain', 'otherPain'],
  since: 50,
});

/** Hilde's bad days come from chocolate in the evening. */
export const hilde = livingWith({
  ...usual,
  badMeals: [
    { name: 'Käsebrot, danach Schokolade', foods: [1401, 3137, 3135] },
    { name: 'Suppe, danach Schokolade', foods: [2702, 3135] },
  ],
  isBad: every(6, 3),
  isThin: every(11, 8),
  complaints: ['heartburn', 'reflux'],
  since: 50,
});

/** Anna's bad days come from sparkling drinks. */
export const anna = livingWith({
  ...usual,
  badMeals: [
    { name: 'Reispfanne und Cola', foods: [3275, 3008, 2622] },
    { name: 'Kartoffelsalat und Cola', foods: [2738, 2622] },
  ],
  isBad: every(5),
  isThin: every(10, 9),
  complaints: ['bloating', 'pain'],
});
