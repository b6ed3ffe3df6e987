import { type Language } from '../http/language';
import { type Reader } from '../http/reader';
import { mediaAddress } from '../media';
import { minutesFor } from '../questionnaires';
import { lists, recipeByName, type toleratedBy } from '../recipes';
import { type Chapter } from './articleFile';
import { type Article, articleByName } from './articles';
import { recordingFile, recordingOf } from './recordings';

export const ARTICLES = '/v3/programmes/articles';

const WORDS_A_SECOND = 3;

/** How many seconds the recording lasts, or how many it takes to read the article or to answer its questionnaire. */
function durationOf(article: Article, language: Language): number {
  if (article.type === 'audio' || article.type === 'video') {
    return Math.round(recordingOf(article, language)?.seconds ?? 0);
  }
  const { intro, chapters, questionnaire } = article.texts[language];
  const words = [intro, ...chapters.map(({ text }) => text)].join(' ').split(/\s+/).length;
  return questionnaire ? minutesFor(questionnaire) * 60 : Math.round(words / WORDS_A_SECOND);
}

/** An article as lists and cards show it. */
export function cardOf(article: Article, progress: number, { language, origin }: Reader) {
  const { title, picture, questionnaire } = article.texts[language];
  const seconds = durationOf(article, language); // 0 for a food list
  return {
    id: article.id,
    type: article.type,
    title,
    image: mediaAddress(origin, `articles/${picture}.jpg`),
    // Whole minutes, because cards round down: four articles of 110 seconds would be "1 min." each, but seven minutes together.
    duration: seconds && Math.max(1, Math.round(seconds / 60)) * 60,
    progress,
    ...(questionnaire && { questionnaire }),
  };
}

/** The language and address for an article's record, and what the record needs to know about the user. */
export interface ArticleReader extends Reader {
  progressOf: (id: number) => number;
  /** Whether the user may see a recipe. Links to recipes that they must avoid are left out. */
  tolerates: ReturnType<typeof toleratedBy>;
}

function cardFields({ card }: Chapter, reader: ArticleReader) {
  if (card?.kind === 'recipes') {
    return { recipeList: lists[card.name]?.id };
  }
  if (card?.kind === 'recipe') {
    const recipe = recipeByName(card.name);
    return recipe && reader.tolerates(recipe) ? { recipe: recipe.id } : {};
  }
  const article = card && articleByName(card.name);
  return article ? { linkedArticle: cardOf(article, reader.progressOf(article.id), reader) } : {};
}

/** An article with everything that its screen needs. The app loads the pages of a text from their `url`. */
export function articleRecord(article: Article, reader: ArticleReader) {
  const { language, origin, progressOf } = reader;
  const { subtitle, intro, chapters, quiz, picture, unlockedWeek } = article.texts[language];
  const image = (name: string) => mediaAddress(origin, `articles/${name}.jpg`);
  const recording = mediaAddress(origin, recordingFile(article, language));
  const seconds = durationOf(article, language); // not rounded as on cards, because the players need the exact duration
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
            ...cardFields(chapter, reader),
          };
    }),
    ...(quiz.length > 0 && { quiz }),
    ...(article.type === 'audio' && { audio: recording, duration: seconds }),
    ...(article.type === 'video' && {
      video: recording,
      duration: seconds,
      video_thumbnail: image(picture),
      captions: recording.replace(/mp4$/, 'json'),
    }),
    ...(unlockedWeek && { required: { unlockedWeek } }),
  };
}
