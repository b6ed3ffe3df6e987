import { usesMetricSystem } from '@kelvo/platform/device';

import { type FormatMessage, type MessageId } from '../../../Language';
import { FoodItemCategories, type FoodItemCategory } from '../../articleTypes';

/** What a food list says about a food. */
export interface FoodRating {
  label: string;
  /** The amount from which a food with the label "risky" has a moderate FODMAP content. */
  servingSize?: number | null;
  servingSizeUnit?: string | null;
}

/** Whether the label is one of the three levels. A food may also have none. */
export const isFoodItemCategory = (label: string): label is FoodItemCategory => Object.values<string>(FoodItemCategories).includes(label);

const labelTexts: Record<FoodItemCategory, MessageId> = {
  good: 'articles.foodList.good',
  risky: 'articles.foodList.risky',
  bad: 'articles.foodList.bad',
};
const amounts = {
  g: 'articles.foodList.servingSize.numg',
  ml: 'articles.foodList.servingSize.numml',
  cups: 'articles.foodList.servingSize.numcups',
  slices: 'articles.foodList.servingSize.numslices',
  tbsp: 'articles.foodList.servingSize.numtbsp',
  tsp: 'articles.foodList.servingSize.numtsp',
} as const;
const isUnit = (unit?: string | null): unit is keyof typeof amounts => !!unit && Object.hasOwn(amounts, unit);

/** How many grams or millilitres make an ounce. */
const ounce = { g: 28.3495, ml: 29.58 };

export function labelText(formatMessage: FormatMessage, { label, servingSize, servingSizeUnit: unit }: FoodRating): string {
  if (!isFoodItemCategory(label)) {
    return '';
  }
  if (label === 'risky' && servingSize && isUnit(unit)) {
    return (unit === 'g' || unit === 'ml') && !usesMetricSystem()
      ? formatMessage({ id: 'articles.foodList.servingSize.numOunces' }, { num: (servingSize / ounce[unit]).toFixed(2) })
      : formatMessage({ id: amounts[unit] }, { num: servingSize });
  }
  const text = formatMessage({ id: labelTexts[label] });
  return text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();
}
