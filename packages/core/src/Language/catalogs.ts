import { getTheme } from '@kelvo/theme';
import { germanMessages, loadEnglishMessages, type Messages } from '@kelvo/translations';

/** The texts' markup names the theme's main colour `primary`, but the components that render it need the colour value. */
function replaceColors(catalog: Messages): Messages {
  const color = `[color=${getTheme().colors.primary}]`;
  return Object.fromEntries(Object.entries(catalog).map(([id, text]) => [id, text.replaceAll('[color=primary]', color)]));
}

export const german = replaceColors(germanMessages);

export const loadEnglish = async (): Promise<Messages> => replaceColors(await loadEnglishMessages());
