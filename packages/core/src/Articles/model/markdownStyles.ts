import { getTheme, type MarkdownStyles } from '@kelvo/theme';

const { typography, colors } = getTheme();
const { header1, header2, header3, header4, header5, normal, semibold } = typography;
const gap = { marginBottom: 8 };

/** The styles of an article's introduction. */
export const markdownStyles: MarkdownStyles = {
  h1: { ...header1, ...gap },
  h2: { ...header2, ...gap },
  h3: { ...header3, ...gap },
  h4: { ...header4, ...gap },
  h5: { ...header5, ...gap },
  text: { ...normal, textAlign: 'left' },
  strong: { ...normal, fontFamily: semibold },
  em: { ...normal, fontStyle: 'italic' },
  listItemBullet: { width: 4, height: 4, borderRadius: 2, marginRight: 10, backgroundColor: colors.dusk },
  link: { color: colors.primary },
  u: { ...normal, textDecorationLine: 'underline' },
};
