import { usesMetricSystem } from '@kelvo/platform/device';
import { getTheme } from '@kelvo/theme';
import { type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { type FormatMessage, useFormatMessage } from '../../Language';
import { FoodItemCategories, type FoodItemCategory } from '../articleTypes';
import { Chip } from './Chip';

/** What a food list says about a food. */
export interface FoodRating {
  label: string;
  /** The amount from which a moderate food counts as one. */
  servingSize?: number | null;
  servingSizeUnit?: string | null;
}

const isKnown = (label: string): label is FoodItemCategory => Object.values<string>(FoodItemCategories).includes(label);

/** The colours tell the FODMAP level. */
export function labelColors(label: string) {
  const { white, black, dusk2 } = getTheme().colors;
  const colors = {
    good: { ground: '#00b3a7', ink: white },
    risky: { ground: '#f9d67c', ink: black },
    bad: { ground: '#EC7EB0', ink: white },
  };
  return isKnown(label) ? colors[label] : { ground: undefined, ink: dusk2 };
}

const units = ['g', 'ml', 'cups', 'slices', 'tbsp', 'tsp'] as const;
const isUnit = (unit?: string | null): unit is (typeof units)[number] => units.some((known) => known === unit);

/** How much of a unit makes an ounce. */
const ounce = { g: 28.3495, ml: 29.58 };

export function labelText(formatMessage: FormatMessage, { label, servingSize, servingSizeUnit: unit }: FoodRating): string {
  if (!isKnown(label)) {
    return '';
  }
  if (label === 'risky' && servingSize && isUnit(unit)) {
    return (unit === 'g' || unit === 'ml') && !usesMetricSystem()
      ? formatMessage({ id: 'articles.foodList.servingSize.numOunces' }, { num: (servingSize / ounce[unit]).toFixed(2) })
      : formatMessage({ id: `articles.foodList.servingSize.num${unit}` }, { num: servingSize });
  }
  const text = formatMessage({ id: `articles.foodList.${label}` });
  return text.charAt(0).toUpperCase() + text.slice(1).toLowerCase();
}

interface FoodItemLabelProps extends FoodRating {
  containerStyles?: StyleProp<ViewStyle>;
  textStyles?: StyleProp<TextStyle>;
}

export function FoodItemLabel({ containerStyles, textStyles, ...rating }: FoodItemLabelProps) {
  const { ground, ink } = labelColors(rating.label);
  return (
    <Chip
      text={labelText(useFormatMessage(), rating)}
      ground={ground}
      ink={ink}
      containerStyles={containerStyles}
      textStyles={textStyles}
    />
  );
}
