import { getTheme } from '@kelvo/theme';

import { type V2Recipe } from '../../../Api';
import { useIntl } from '../../../Language';
import { Text } from '../../../UI/text';

/** Favourites keep what was chosen, and links lead anywhere: there the user learns what he must not eat, or not yet again. */
export function Avoided({ recipe: { avoided = [], isTolerated } }: { recipe: Pick<V2Recipe, 'avoided' | 'isTolerated'> }) {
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
