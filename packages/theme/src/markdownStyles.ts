import { type TextStyle, type ViewStyle } from 'react-native';

import { theme, typography } from './tokens';

export type MarkdownStyles = Record<string, TextStyle | ViewStyle>;
export type MarkdownStylesBuilder = (text?: TextStyle, listBullet?: ViewStyle) => MarkdownStyles;

const bullet: ViewStyle = { width: 4, height: 4, backgroundColor: '#535D7E', borderRadius: 2, marginRight: 10 };

/** Always uses the default tokens, so links have the same colour in every brand. */
export const markdownStyles: MarkdownStylesBuilder = (text = {}, listItemBullet = bullet) => ({
  text,
  strong: { fontFamily: typography.semibold },
  listItemBullet,
  link: { color: theme.colors.primary },
  u: { textDecorationLine: 'underline' },
  em: { fontStyle: 'italic', fontFamily: undefined },
  h1: theme.typography.header1,
  h2: theme.typography.header2,
  h3: theme.typography.header3,
  h4: theme.typography.header4,
  h5: theme.typography.header5,
});

/** For numbered lists. */
export const listMarkdownStyles = (text: TextStyle = {}): MarkdownStyles => ({
  text,
  listItem: { flexDirection: 'row', width: '100%', marginBottom: 16 },
  listItemNumber: { flex: 0.5, fontSize: 28, lineHeight: 38, fontFamily: typography.recoletaAltMedium },
  listItemContent: { flex: 5, marginLeft: 16 },
  block: { paddingBottom: 20 },
});
