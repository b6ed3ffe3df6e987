import { type Context } from 'hono';
import { html } from 'hono/html';

import { languageOf } from './language';

const style = `
:root { color-scheme: light dark; --line: #8884; --accent: #1a7f45; }
body { margin: 0 auto; max-width: 40rem; padding: 1.5rem 1rem 4rem; font: 1rem/1.5 system-ui, sans-serif; overflow-wrap: anywhere; }
h1 { font-size: 1.5rem; margin: 0 0 .25rem; }
h2 { font-size: 1.125rem; margin: 0; }
p { margin: .5rem 0; }
small { opacity: .75; }
a { color: inherit; text-decoration-color: var(--accent); text-underline-offset: .2em; }
ul, ol { padding-left: 1.25rem; }
li { margin: .5rem 0; }
main > :is(h1, h2, h3):not(:first-child) { margin-top: 1.5rem; }
nav { display: flex; flex-wrap: wrap; gap: .5rem; margin: 1rem 0; }
nav a { padding: .5rem .9rem; border: 1px solid var(--line); border-radius: 2rem; text-decoration: none; }
nav a[aria-current] { border-color: var(--accent); box-shadow: inset 0 0 0 1px var(--accent); }
article { padding: 1rem 0; border-top: 1px solid var(--line); }
.code { font: 600 1.75rem/1.2 ui-monospace, monospace; letter-spacing: .12em; user-select: all; }
@media (prefers-color-scheme: dark) { :root { --accent: #5ecb8b; } }
`;

/** Escapes a text for HTML that is built without the `html` tag. */
export const escapeHtml = (text: string): string => String(html`${text}` as string);

type Content = ReturnType<typeof html> | string;

/** A small HTML page of the server itself, such as the inbox. When `content` is a plain string, it is escaped. */
export function page(c: Context, content: Content, title = 'Kelvo', language = languageOf(c)) {
  return html`<!doctype html>
    <html lang="${language}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <title>${title}</title>
        <style>
          ${style}
        </style>
      </head>
      <body>
        ${content}
      </body>
    </html>`;
}
