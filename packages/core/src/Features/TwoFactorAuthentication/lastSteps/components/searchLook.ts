import { getTheme } from '@kelvo/theme';

import { type SearchProps } from '../../../../UI/search';

/** A search box that looks like the other fields of the sign-up. Its frame stands out once it holds text. */
export function searchLook(value: string): Partial<SearchProps> {
  const { colors } = getTheme();
  return {
    lightTheme: true,
    containerStyle: { padding: 0 },
    icon: { style: { left: 14 }, color: colors.darkGrey },
    inputStyle: {
      height: 56,
      paddingRight: value ? 52 : 12, // the button that empties the field lies there
      fontSize: 16,
      color: colors.black,
      backgroundColor: colors.white,
      borderWidth: 1,
      borderRadius: 5,
      borderColor: value ? colors.sea : colors.grey,
    },
  };
}
