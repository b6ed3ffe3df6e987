import { createHash } from 'node:crypto';
import { existsSync } from 'node:fs';
import path from 'node:path';

import { mediaFolder } from '../media';
import { lists, recipeByName } from '../recipes';
import { createDevice, openTestApp } from '../testing/testApp';
import { type Article, articleByName, articles } from './articles';
import { recordingFile, recordingOf } from './recordings';

const LANGUAGES = ['de', 'en'] as const;
const media = (file: string) => existsSync(path.join(mediaFolder, file));

/** The parts of an article that must be the same in both languages. */
const bones = ({ texts }: Article, language: (typeof LANGUAGES)[number]) => {
  const { id, type, picture, questionnaire, unlockedWeek, intro, chapters, quiz } = texts[language];
  return {
    head: { id, type, picture, questionnaire, unlockedWeek, intro: intro !== '' },
    chapters: chapters.map((chapter) => ({
      picture: chapter.picture,
      card: chapter.card,
      documents: chapter.text.match(/\(pdf:[\w-]+\)/g),
      paragraphs: chapter.text.split('\n\n').length,
    })),
    quiz: quiz.map(({ choices }) => choices.map(({ correct }) => correct)),
  };
};

test('every article has the same structure in both languages, and its links, pictures and recordings exist', () => {
  expect(new Set(articles.map(({ id }) => id)).size).toBe(articles.length);
  const faults = articles.flatMap((article) => {
    const found: string[] = [];
    const check = (isGood: boolean, fault: string) => !isGood && found.push(`${article.name}: ${fault}`);
    expect({ [article.name]: bones(article, 'en') }).toEqual({ [article.name]: bones(article, 'de') });
    for (const language of LANGUAGES) {
      const { picture, chapters, quiz, spoken } = article.texts[language];
      for (const { picture: own, card, text } of [{ picture, card: undefined, text: '' }, ...chapters]) {
        check(!own || media(`articles/${own}.jpg`), `there is no picture "${own}"`);
        check(card?.kind !== 'article' || articleByName(card.name) !== undefined, `there is no article "${card?.name}"`);
        check(card?.kind !== 'recipe' || recipeByName(card.name) !== undefined, `there is no recipe "${card?.name}"`);
        check(card?.kind !== 'recipes' || Object.hasOwn(lists, card.name), `there is no list of recipes "${card?.name}"`);
        for (const [, document] of text.matchAll(/\(pdf:([\w-]+)\)/g)) {
          check(media(`documents/${document}.${language}.pdf`), `there is no document "${document}"`);
        }
        check(!/^->|\]\((?!pdf:|https:)/m.test(text), `a link in "${text.slice(0, 40)}…" leads nowhere`);
      }
      check(
        quiz.every(({ choices }) => choices.some(({ correct }) => correct) && choices.some(({ correct }) => !correct)),
        'a question has no right or no wrong answer',
      );
      if (article.type === 'audio' || article.type === 'video') {
        const text = createHash('sha256').update(spoken).digest('hex').slice(0, 12);
        check(media(recordingFile(article, language)), 'there is no recording');
        check(recordingOf(article, language)?.text === text, `the ${language} recording says something else than the text`);
      }
    }
    return found;
  });
  expect(faults).toEqual([]);
});

test('returns an article page by page, and keeps it finished when a lower progress arrives later', async () => {
  const server = await openTestApp();
  const { session } = await server.signUp('ada@example.org', createDevice());
  const get = (address: string) => server.send('GET', address, undefined, { 'Accept-Language': 'en', ...session });
  const { id } = articleByName('how-digestion-works') as Article;
  const address = `/api/v3/programmes/articles/${id}/`;

  const { data } = await get(address);
  const chapters = data.chapters as unknown as { url: string; takeway?: boolean; linkedArticle?: { title: string } }[];
  expect(data).toMatchObject({ type: 'text', title: 'How your digestion works', progress: 0 });
  expect(chapters.map(({ takeway }) => takeway ?? false)).toEqual([false, false, false, true]);
  expect((await get(chapters[0]?.url ?? '')).data.text).toContain('<h1>From the mouth to the stomach</h1>');
  expect((await get(chapters[3]?.url ?? '')).data.text).toContain('class="takeaway"');

  const report = (body: object) => server.send('PATCH', `/api/programmes/articles/${id}/?format=json`, body, session);
  expect((await report({ progress: 'all' })).status).toBe(400);
  expect((await report({ progress: 1, rating: 0 })).status).toBe(204);
  expect((await report({ progress: 0.5, rating: 4 })).status).toBe(204);
  expect((await get(address)).data.progress).toBe(1);
  const { articles: cards } = (await get('/api/v3/programmes/module-phase/226/')).data as unknown as {
    articles: { id: number; progress: number }[];
  };
  expect(cards.filter(({ progress }) => progress === 1).map((card) => card.id)).toEqual([id]);
  server.close();
});

test('serves pictures with and without a requested size, and recordings in parts', async () => {
  const server = await openTestApp();
  const ask = async (address: string, headers = {}) => {
    const answer = await server.app.request(`/api/media/cloudinary/${address}`, { headers });
    return `${answer.status} ${answer.headers.get('Content-Type')}`;
  };
  expect(await ask('image/upload/articles/sleep-well.jpg')).toBe('200 image/jpeg');
  expect(await ask('image/upload/w_750,c_scale/articles/sleep-well.jpg')).toBe('200 image/jpeg');
  expect(await ask('raw/upload/voices/breathing-into-the-belly.de.mp3', { Range: 'bytes=100-199' })).toBe('206 audio/mpeg');
  jest.spyOn(console, 'warn').mockReturnValue(undefined);
  expect(await ask('image/upload/..%2f..%2f..%2fpackage.json')).toMatch(/^404/);
  server.close();
});
