import { getTheme } from '@kelvo/theme';

import { useIntl } from '../../../Language';
import { Text } from '../../../UI/text';

/** Favourites keep what was chosen, and links lead anywhere: there the user learns what he must not eat. */
export function Avoided({ names = [] }: { names?: readonly string[] }) {
  const { formatMessage, formatList } = useIntl();
  const { colors, fonts } = getTheme();
  return names.length > 0 ? (
    <Text type="small" testID="recipe_avoided" style={{ color: colors.raspberryRed, fontFamily: fonts.medium }}>
      {formatMessage({ id: 'recipe.common.contains' }, { names: formatList([...names], { type: 'conjunction' }) })}
    </Text>
  ) : null;
}
