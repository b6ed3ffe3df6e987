import { Marked } from 'marked';

import { escapeHtml } from '../http/page';
import { type Reader } from '../http/reader';
import { mediaAddress } from '../media';
import { type Article } from './articles';

/** Matches links such as "[Checkliste](pdf:doctor-visit)", which lead to the PDF in the reader's language. */
const DOCUMENT = /^pdf:([\w-]+)$/;

/** One chapter as an HTML page, without scripts and styles, because the app adds its own. Null when there is no such chapter. */
export function chapterPage(article: Article, number: number, { language, origin }: Reader): string | null {
  const { chapters } = article.texts[language];
  const chapter = chapters[number - 1];
  if (!chapter) {
    return null;
  }
  const marked = new Marked({
    walkTokens(token) {
      const name = token.type === 'link' && DOCUMENT.exec(String(token.href))?.[1];
      if (name) {
        Object.assign(token, { href: mediaAddress(origin, `documents/${name}.${language}.pdf`) });
      }
    },
  });
  const picture = chapter.picture ? `<img src="${mediaAddress(origin, `articles/${chapter.picture}.jpg`)}" alt="">` : '';
  const isSummary = number === chapters.length;
  return `<!doctype html>
<html lang="${language}">
<head>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width, initial-scale=1">
<title>${escapeHtml(chapter.title)}</title>
</head>
<body>
<main${isSummary ? ' class="takeaway"' : ''}>
<h1>${escapeHtml(chapter.title)}</h1>
${picture}${marked.parse(chapter.text, { async: false })}</main>
</body>
</html>
`;
}
