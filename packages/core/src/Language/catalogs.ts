import { getTheme } from '@kelvo/theme';
import { germanMessages, loadEnglishMessages, type Messages } from '@kelvo/translations';

/** Our texts name the theme's main colour; what draws them wants the colour itself. */
function replaceColors(catalog: Messages): Messages {
  const color = `[color=${getTheme().colors.primary}]`;
  return Object.fromEntries(Object.entries(catalog).map(([id, text]) => [id, text.replaceAll('[color=primary]', color)]));
}

export const german = replaceColors(germanMessages);

export const loadEnglish = async (): Promise<Messages> => replaceColors(await loadEnglishMessages());
