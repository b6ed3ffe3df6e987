import { type Language } from '../http/language';
import { type Reader } from '../http/reader';
import { mediaAddress } from '../media';
import { type Chapter } from './articleFile';
import { type Article, articleByName } from './articles';
import { recordingFile, recordingOf } from './recordings';

export const ARTICLES = '/v3/programmes/articles';

const WORDS_A_SECOND = 3;

/** How long the recording lasts, or how long it takes to read the article. */
function durationOf(article: Article, language: Language): number {
  if (article.type === 'audio' || article.type === 'video') {
    return Math.round(recordingOf(article, language)?.seconds ?? 0);
  }
  const { intro, chapters } = article.texts[language];
  const words = [intro, ...chapters.map(({ text }) => text)].join(' ').split(/\s+/).length;
  return article.type === 'questionnaire' ? 5 * 60 : Math.round(words / WORDS_A_SECOND);
}

/** An article as lists and cards show it. */
export function cardOf(article: Article, progress: number, { language, origin }: Reader) {
  const { title, picture, questionnaire } = article.texts[language];
  return {
    id: article.id,
    type: article.type,
    title,
    image: mediaAddress(origin, `articles/${picture}.jpg`),
    duration: durationOf(article, language),
    progress,
    ...(questionnaire && { questionnaire }),
  };
}

function cardFields({ card }: Chapter, progressOf: (id: number) => number, reader: Reader) {
  const article = card?.kind === 'article' && articleByName(card.name);
  return article ? { linkedArticle: cardOf(article, progressOf(article.id), reader) } : {};
}

/** An article with all that its screen needs. The pages of a text come by their `url`. */
export function articleRecord(article: Article, progressOf: (id: number) => number, reader: Reader) {
  const { language, origin } = reader;
  const { subtitle, intro, chapters, quiz, picture, unlockedWeek } = article.texts[language];
  const image = (name: string) => mediaAddress(origin, `articles/${name}.jpg`);
  const recording = mediaAddress(origin, recordingFile(article, language));
  const isSummary = (index: number) => article.type !== 'slider' && index === chapters.length - 1;
  return {
    ...cardOf(article, progressOf(article.id), reader),
    subtitle,
    intro,
    chapters: chapters.map((chapter, index) => {
      const url = `${origin}/api${ARTICLES}/${article.id}/chapters/${index + 1}/`;
      return isSummary(index)
        ? { takeway: true, takeaways: chapter.text, url }
        : {
            id: article.id * 100 + index + 1,
            title: chapter.title,
            text: chapter.text,
            url,
            ...(chapter.picture && { image: image(chapter.picture) }),
            ...cardFields(chapter, progressOf, reader),
          };
    }),
    ...(quiz.length > 0 && { quiz }),
    ...(article.type === 'audio' && { audio: recording }),
    ...(article.type === 'video' && {
      video: recording,
      video_thumbnail: image(picture),
      captions: recording.replace(/mp4$/, 'json'),
    }),
    ...(unlockedWeek && { required: { unlockedWeek } }),
  };
}
