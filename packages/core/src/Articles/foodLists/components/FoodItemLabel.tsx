/*
 * Turns a rating into a chip, with its words from `labelText` and its colours from `labelColors`.
 * The dropdown for editing uses the same two functions, so both show a category alike.
 */
import { getTheme } from '@kelvo/theme';
import { type StyleProp, type TextStyle } from 'react-native';

import { useFormatMessage } from '../../../Language';
import { Chip } from './Chip';
import { type FoodRating, isFoodItemCategory, labelText } from '../model/foodRating';

/** The colours of a label, which show the FODMAP level. */
export function labelColors(label: string) {
  const { white, black, dusk2 } = getTheme().colors;
  const colors = {
    good: { ground: '#00b3a7', ink: white },
    risky: { ground: '#f9d67c', ink: black },
    bad: { ground: '#EC7EB0', ink: white },
  };
  // The check keeps unknown labels out of the lookup. They get no ground colour, so callers must
  // be able to handle `undefined`.
  return isFoodItemCategory(label) ? colors[label] : { ground: undefined, ink: dusk2 };
}

interface FoodItemLabelProps extends FoodRating {
  textStyles?: StyleProp<TextStyle>;
}

export function FoodItemLabel({ textStyles, ...rating }: FoodItemLabelProps) {
  return <Chip text={labelText(useFormatMessage(), rating)} {...labelColors(rating.label)} textStyles={textStyles} />;
}
