import { getTheme } from '@kelvo/theme';

import { type V2Recipe } from '../Api';
import { useIntl } from '../Language';
import { Text, type ThemedTextProps } from '../UI/text';

type AvoidedWarningProps = Pick<V2Recipe, 'avoided' | 'isTolerated'> &
  Pick<ThemedTextProps, 'style' | 'numberOfLines' | 'maxFontSizeMultiplier'>;

/** Warns of a recipe or food that the user must not eat or, due to a flare-up, can't tolerate. */
export function AvoidedWarning({ avoided = [], isTolerated, style, ...text }: AvoidedWarningProps) {
  const { formatMessage, formatList } = useIntl();
  const { colors, fonts } = getTheme();
  if (isTolerated !== false && avoided.length === 0) {
    return null;
  }
  return (
    <Text {...text} type="small" style={[{ color: colors.raspberryRed, fontFamily: fonts.medium }, style]}>
      {avoided.length > 0
        ? formatMessage({ id: 'recipe.common.contains' }, { names: formatList([...avoided], { type: 'conjunction' }) })
        : formatMessage({ id: 'recipe.common.tooHeavy' })}
    </Text>
  );
}
