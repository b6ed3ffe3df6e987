import { getTheme } from '@kelvo/theme';

import { type V2Recipe } from '../../../Api';
import { useIntl } from '../../../Language';
import { Text } from '../../../UI/text';

/** Warns of a recipe that the user must not eat or, due to a flare-up, can't tolerate. Favourites and links can lead to such recipes. */
export function AvoidedRecipeWarning({ recipe: { avoided = [], isTolerated } }: { recipe: Pick<V2Recipe, 'avoided' | 'isTolerated'> }) {
  const { formatMessage, formatList } = useIntl();
  const { colors, fonts } = getTheme();
  if (isTolerated !== false && avoided.length === 0) {
    return null;
  }
  return (
    <Text type="small" testID="recipe_avoided" style={{ color: colors.raspberryRed, fontFamily: fonts.medium }}>
      {avoided.length > 0
        ? formatMessage({ id: 'recipe.common.contains' }, { names: formatList([...avoided], { type: 'conjunction' }) })
        : formatMessage({ id: 'recipe.common.tooHeavy' })}
    </Text>
  );
}
