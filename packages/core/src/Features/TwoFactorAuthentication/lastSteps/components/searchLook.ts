import { getTheme } from '@kelvo/theme';

import { type SearchProps } from '../../../../UI/search';

/** Makes a search field look like the other fields of the sign-up. Its border is highlighted while it contains text. */
export function searchLook(value: string): Partial<SearchProps> {
  const { colors } = getTheme();
  return {
    lightTheme: true,
    containerStyle: { padding: 0 },
    icon: { style: { left: 14 }, color: colors.darkGrey },
    inputStyle: {
      height: 56,
      paddingRight: value ? 52 : 12, // leaves room for the clear button
      fontSize: 16,
      color: colors.black,
      backgroundColor: colors.white,
      borderWidth: 1,
      borderRadius: 5,
      borderColor: value ? colors.sea : colors.grey,
    },
  };
}
