import { type german } from './de';

export { german as germanMessages } from './de';

/** The ids of all texts. Some screens use other ids and provide the text themselves. */
export type MessageId = keyof typeof german;

export type Messages = Readonly<Record<string, string>>;

/** Few users need English, so it is in a bundle of its own. */
export const loadEnglishMessages = async (): Promise<Messages> => (await import('./en')).english;
