import { type Context, Hono } from 'hono';
import { html } from 'hono/html';

import { type ServerContext } from '../context';
import { languageOf } from '../http/language';
import { page } from '../http/page';
import { type Message, messagesOf, messagesTo } from './messages';

export { addMessage, claimMessages, forgetMessages, type Message } from './messages';

const texts = {
  de: {
    title: 'Posteingang',
    intro: 'Hier stehen die Mails und SMS, die Kelvo verschickt hätte.',
    all: 'Alle',
    to: 'An',
    open: 'Bestätigen',
    empty: 'Noch nichts da. Lade die Seite neu, sobald die App etwas verschickt hat.',
  },
  en: {
    title: 'Inbox',
    intro: 'These are the mails and text messages that Kelvo would have sent.',
    all: 'All',
    to: 'To',
    open: 'Confirm',
    empty: 'Nothing here yet. Reload the page once the app has sent something.',
  },
};

function inboxPage(c: Context, all: readonly Message[]) {
  const language = languageOf(c);
  const text = texts[language];
  const chosen = c.req.query('to');
  const time = new Intl.DateTimeFormat(language, { dateStyle: 'medium', timeStyle: 'short' });
  const addresses = [undefined, ...new Set(all.map(({ to }) => to))];
  const messages = messagesTo(all, chosen);

  const link = (address: string | undefined) =>
    html`<a href="${address ? `?to=${encodeURIComponent(address)}` : '?'}" ${address === chosen ? html`aria-current="page"` : ''}
      >${address ?? text.all}</a
    >`;
  const article = (message: Message) =>
    html`<article lang="${message.language}">
      <h2>${message.subject}</h2>
      <small>${text.to} ${message.to} · ${time.format(new Date(message.sent))}</small>
      <p>${message.text}</p>
      ${message.code ? html`<p class="code">${message.code}</p>` : ''}
      ${message.link ? html`<p><a href="${message.link}">${text.open}</a></p>` : ''}
    </article>`;

  return page(
    c,
    html`<h1>${text.title}</h1>
      <p>${text.intro}</p>
      ${all.length > 0 ? html`<nav>${addresses.map(link)}</nav>` : ''}
      <main>${messages.length > 0 ? messages.map(article) : html`<p>${text.empty}</p>`}</main>`,
    `Kelvo · ${text.title}`,
  );
}

/** The inbox page and, for tests, its messages as JSON. Newest first; the query parameter `to` selects an address. */
export function inboxRoutes(context: ServerContext): Hono {
  const app = new Hono();
  const messages = () => messagesOf(context);
  app.get('/inbox', (c) => c.html(inboxPage(c, messages())));
  app.get('/inbox/messages.json', (c) => c.json(messagesTo(messages(), c.req.query('to'))));
  return app;
}
