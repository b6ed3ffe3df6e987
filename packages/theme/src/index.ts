export { brandTheme } from './brand';
export { listMarkdownStyles, markdownStyles, markdownStyles as defaultMarkdownStyles } from './markdownStyles';
export type { MarkdownStyles, MarkdownStylesBuilder } from './markdownStyles';
export { getMarkdownStyles, getTheme, setTheme, ThemeProvider, useTheme } from './ThemeProvider';
export {
  APPBAR_HEIGHT,
  defaults,
  HeaderTheme,
  SCREEN_HEIGHT,
  SCREEN_WIDTH,
  shimmerColors,
  theme as defaultTheme,
  typography,
} from './tokens';
export type { Theme } from './tokens';
