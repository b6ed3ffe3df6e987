import { createContext, useContext, useMemo, useState, type ReactNode } from 'react';

import { markdownStyles as defaultMarkdownStyles, type MarkdownStylesBuilder } from './markdownStyles';
import { theme as defaultTheme, type Theme } from './tokens';

interface ThemeContextValue {
  theme: Theme;
  setTheme: (theme: Theme) => void;
  markdownStyles: MarkdownStylesBuilder;
  setMarkdownStyles: (styles: MarkdownStylesBuilder) => void;
}

/** For style sheets built while a module loads, and for code outside screens. */
let currentTheme = defaultTheme;
let currentMarkdownStyles = defaultMarkdownStyles;

export const getTheme = (): Theme => currentTheme;
export const getMarkdownStyles = (): MarkdownStylesBuilder => currentMarkdownStyles;

/** Doesn't re-render anything, so the entry point calls it before the first screen is rendered. */
export const setTheme = (theme: Theme): void => {
  currentTheme = theme;
};

const nothing = () => undefined;
const ThemeContext = createContext<ThemeContextValue>({
  theme: defaultTheme,
  setTheme: nothing,
  markdownStyles: defaultMarkdownStyles,
  setMarkdownStyles: nothing,
});

export function ThemeProvider({ theme: given, children }: { theme: Theme; children?: ReactNode }) {
  const [theme, changeTheme] = useState(given);
  const [markdownStyles, changeMarkdownStyles] = useState<MarkdownStylesBuilder>(() => defaultMarkdownStyles);
  const value = useMemo(
    () => ({
      theme,
      setTheme: (next: Theme) => {
        setTheme(next);
        changeTheme(next);
      },
      markdownStyles,
      setMarkdownStyles: (next: MarkdownStylesBuilder) => {
        currentMarkdownStyles = next;
        changeMarkdownStyles(() => next);
      },
    }),
    [theme, markdownStyles],
  );
  return <ThemeContext.Provider value={value}>{children}</ThemeContext.Provider>;
}

export const useTheme = (): ThemeContextValue => useContext(ThemeContext);
