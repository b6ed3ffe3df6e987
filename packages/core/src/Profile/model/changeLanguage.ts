import { setUserLanguage } from '@kelvo/database';
import { restartApp } from '@kelvo/platform/restart';

/** Restarts the app, so that all texts, server answers and legal documents are loaded in the new language. */
export async function changeLanguage(language: 'de' | 'en'): Promise<void> {
  setUserLanguage(language);
  await restartApp();
}
