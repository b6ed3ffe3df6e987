import { type german } from './de';

export { german as germanMessages } from './de';

/** Ids that have a text. Some screens ask for others and bring the text along. */
export type MessageId = keyof typeof german;

export type Messages = Readonly<Record<string, string>>;

/** English is wanted by few, so it comes in a file of its own. */
export const loadEnglishMessages = async (): Promise<Messages> => (await import('./en')).english;
