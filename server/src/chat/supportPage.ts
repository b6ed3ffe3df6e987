import { type Context, Hono } from 'hono';
import { html } from 'hono/html';

import { type ServerContext } from '../context';
import { languageOf } from '../http/language';
import { page } from '../http/page';
import { Refusal } from '../http/refusal';
import { type Hub } from './hub';
import { LONGEST_TEXT } from './protocol';
import { allRooms, type Room } from './rooms';

const texts = {
  de: {
    title: 'Support-Chat',
    intro: 'Hier antwortest du als Kelvo-Team. Was die Leute in der App schreiben, erscheint von selbst.',
    all: 'Alle Gespräche',
    isNew: 'neu',
    silent: 'Hat noch nicht geschrieben.',
    answer: 'Antwort',
    send: 'Senden',
  },
  en: {
    title: 'Support chat',
    intro: 'Here you answer as the Kelvo team. What people write in the app appears by itself.',
    all: 'All conversations',
    isNew: 'new',
    silent: 'Has not written yet.',
    answer: 'Answer',
    send: 'Send',
  },
};

/** Keeps the page up to date. Replaces only `<main>`, because somebody may be typing in the form below it. */
const script = `
const newest = () => document.querySelector('form')?.scrollIntoView({ block: 'end' });
newest();
setInterval(async () => {
  const answer = await fetch(location.href).catch(() => undefined);
  const next = answer?.ok && new DOMParser().parseFromString(await answer.text(), 'text/html').querySelector('main');
  const shown = document.querySelector('main');
  if (next && next.innerHTML !== shown.innerHTML) {
    shown.replaceWith(next);
    newest();
  }
}, 1000);
`;

const style = html`<style>
  .own {
    margin-left: 3rem;
    text-align: right;
  }
  article p {
    white-space: pre-wrap;
  }
  article a {
    display: block;
  }
  label {
    display: block;
  }
  textarea {
    box-sizing: border-box;
    width: 100%;
    font: inherit;
  }
  button {
    font: inherit;
    padding: 0.5rem 1.5rem;
  }
</style>`;

const lastOf = (room: Room) => room.messages.at(-1);
const isNew = (room: Room) => room.messages.some(({ id, from }) => from === 'user' && id > room.seen.support);

function formatOf(c: Context) {
  const language = languageOf(c);
  const time = new Intl.DateTimeFormat(language, { dateStyle: 'medium', timeStyle: 'short', timeZone: 'Europe/Berlin' });
  return { text: texts[language], timeOf: (at: string) => time.format(new Date(at)) };
}

const frame = (c: Context, title: string, content: ReturnType<typeof html>) =>
  page(
    c,
    html`${style}${content}
      <script src="/support/follow.js" type="module"></script>`,
    `Kelvo · ${title}`,
  );

function listPage(c: Context, rooms: Room[]) {
  const { text, timeOf } = formatOf(c);
  const row = (room: Room) => {
    const last = lastOf(room);
    return html`<article>
      <a href="/support/${room.id}">${room.name || room.id}${isNew(room) ? html` <strong>(${text.isNew})</strong>` : ''}</a>
      <small>${last ? html`${timeOf(last.at)} · ${last.text.slice(0, 80)}` : text.silent}</small>
    </article>`;
  };
  return frame(
    c,
    text.title,
    html`<h1>${text.title}</h1>
      <p>${text.intro}</p>
      <main>${rooms.toSorted((a, b) => (lastOf(b)?.id ?? 0) - (lastOf(a)?.id ?? 0)).map(row)}</main>`,
  );
}

function roomPage(c: Context, room: Room) {
  const { text, timeOf } = formatOf(c);
  const name = room.name || String(room.id);
  return frame(
    c,
    name,
    html`<nav><a href="/support">${text.all}</a></nav>
      <h1>${name}</h1>
      <main>
        ${room.messages.map(
          (message) =>
            html`<article class="${message.from === 'support' ? 'own' : ''}">
              <small>${timeOf(message.at)}</small>
              <p>${message.text}</p>
            </article>`,
        )}
      </main>
      <form method="post">
        <label for="text">${text.answer}</label>
        <textarea id="text" name="text" rows="3" maxlength="${LONGEST_TEXT}" required autofocus></textarea>
        <p><button>${text.send}</button></p>
      </form>`,
  );
}

/** The support team's side of the chat: the pages on which they read and answer messages. */
export function supportRoutes(context: ServerContext, hub: Hub): Hono {
  const app = new Hono();
  const roomIn = (c: Context): Room => {
    const room = allRooms(context).find(({ id }) => String(id) === c.req.param('room'));
    if (!room) {
      throw new Refusal(404, { detail: 'Nobody has this number.' });
    }
    return room;
  };

  app.get('/support', (c) => c.html(listPage(c, allRooms(context))));
  app.get('/support/follow.js', (c) => c.body(script, 200, { 'Content-Type': 'text/javascript' }));
  app.get('/support/:room', (c) => {
    const room = roomIn(c);
    hub.see(room, 'support', lastOf(room)?.id ?? 0);
    return c.html(roomPage(c, room));
  });
  app.post('/support/:room', async (c) => {
    const room = roomIn(c);
    // Otherwise any website that is open in the browser could send this form in the team's name.
    if ((c.req.header('Sec-Fetch-Site') ?? 'same-origin') !== 'same-origin') {
      throw new Refusal(403, { detail: 'Only the support page may write here.' });
    }
    const { text: sent } = await c.req.parseBody();
    const text = typeof sent === 'string' ? sent.replaceAll('\r\n', '\n').trim() : ''; // the form counts a line break as one character
    if (text && text.length <= LONGEST_TEXT) {
      hub.post(room, 'support', text.toWellFormed());
    }
    return c.redirect(c.req.path, 303);
  });
  return app;
}
