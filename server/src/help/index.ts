import { legalDocuments } from '@kelvo/translations/legal';
import { type Context, Hono } from 'hono';
import { html, raw } from 'hono/html';
import { marked } from 'marked';

import { type Language, languageOf } from '../http/language';
import { page } from '../http/page';
import { german } from './texts/de';
import { english } from './texts/en';

type Topic = keyof typeof german;

const texts: Record<Language, Record<Topic, string>> = { de: german, en: english };
const topics = Object.keys(german) as Topic[];
const regions = { de: 'de-de', en: 'en-us' } as const;
const termsAddress = { de: '/de/terms-of-use/', en: '/en-GB/terms-of-use/' };
const overview = {
  de: {
    title: 'Hilfe zu Kelvo',
    intro: 'Bei starken Beschwerden hilft dir keine App: Wende dich an deine Praxis, im Notfall an 112.',
    other: 'English',
    all: 'Alle Themen',
  },
  en: {
    title: 'Help with Kelvo',
    intro: 'When your symptoms are severe, no app can help: turn to your doctor, in an emergency call 112.',
    other: 'Deutsch',
    all: 'All topics',
  },
};

const titleOf = (text: string) => /^# (.+)/.exec(text)?.[1]?.replaceAll('\u00ad', '') ?? '';

const contentOf = (text: string) => html`<main>${raw(marked.parse(text, { async: false }))}</main>`;

/** An article with links to the same one in the other language and to the overview. */
function article(c: Context, text: string, language: Language, otherAddress: string) {
  const { other, all } = overview[language];
  return page(
    c,
    html`<nav><a href="/help/${regions[language]}">${all}</a><a href="${otherAddress}">${other}</a></nav>
      ${contentOf(text)}`,
    titleOf(text),
    language,
  );
}

function overviewPage(c: Context, language: Language) {
  const { title, intro, other } = overview[language];
  const entry = (topic: Topic) => html`<li><a href="/help/${regions[language]}/${topic}">${titleOf(texts[language][topic])}</a></li>`;
  return page(
    c,
    html`<nav><a href="/help/${regions[language === 'de' ? 'en' : 'de']}">${other}</a></nav>
      <main>
        <h1>${title}</h1>
        <p>${intro}</p>
        <ul>
          ${topics.map(entry)}
        </ul>
      </main>`,
    title,
    language,
  );
}

/** The pages that the app's help links lead to: those of the help centre and of the website. */
export function helpRoutes(): Hono {
  const app = new Hono();
  app.get('/help', (c) => c.redirect(`/help/${regions[languageOf(c)]}`));
  for (const language of ['de', 'en'] as const) {
    const other = language === 'de' ? 'en' : 'de';
    const help = `/help/${regions[language]}`;
    app.get(help, (c) => c.html(overviewPage(c, language)));
    for (const topic of topics) {
      app.get(`${help}/${topic}`, (c) => c.html(article(c, texts[language][topic], language, `/help/${regions[other]}/${topic}`)));
    }
    // The app links to a different URL for each platform and edition. As long as there is no app store to forward to, all show this page.
    app.get(`${help}/get-the-app/:edition`, (c) => c.redirect(`${help}/get-the-app`));
    app.get(`${help}/*`, (c) => c.html(overviewPage(c, language), 404));
    for (const topic of ['health-id', 'epa'] as const) {
      app.get(`/help/${topic}-${language}`, (c) => c.redirect(`${help}/${topic}`));
    }
    app.get(`/${language}/content-sources/`, (c) => c.redirect(`${help}/content-sources`));
    const terms = legalDocuments[language].termsOfUse;
    app.get(termsAddress[language], (c) => c.html(article(c, terms, language, termsAddress[other])));
    // Without navigation links, because the app embeds this page in its own.
    app.get(termsAddress[language].replace('/terms', '/webview/terms'), (c) => c.html(page(c, contentOf(terms), titleOf(terms), language)));
  }
  return app;
}
