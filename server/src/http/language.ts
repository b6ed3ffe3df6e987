import { type Context } from 'hono';

export type Language = 'de' | 'en';
export type Texts = Readonly<Record<Language, string>>;

/** The language the client asks for first; German unless it prefers English. */
export function languageOf(c: Context): Language {
  const wanted = (c.req.header('Accept-Language') ?? '')
    .split(',')
    .map((entry) => {
      const [tag = '', quality] = entry.toLowerCase().replaceAll(/\s/g, '').split(';q=');
      return { language: tag.split('-')[0], quality: quality === undefined ? 1 : Number(quality) };
    })
    .filter(({ language, quality }) => (language === 'de' || language === 'en') && quality > 0)
    .sort((a, b) => b.quality - a.quality)[0];
  return wanted?.language === 'en' ? 'en' : 'de';
}
