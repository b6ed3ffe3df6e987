import { setUserLanguage } from '@kelvo/database';
import { restartApp } from '@kelvo/platform/restart';

/** All texts, answers of the server and legal documents come anew in the language: the app starts again. */
export async function changeLanguage(language: 'de' | 'en'): Promise<void> {
  setUserLanguage(language);
  await restartApp();
}
