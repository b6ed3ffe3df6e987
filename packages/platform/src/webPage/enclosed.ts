import { uuid4 } from '../cryptography';
import { fontData } from '../fonts';

/** A font of the app under the name that the page's style knows. */
export interface PageFont {
  family: string;
  weight?: number;
  /** As the app has registered it. */
  font: string;
}

export interface PageContent {
  html: string;
  /** Where the page comes from: its links and pictures may be relative. */
  address: string;
  /** Has the last word over the page's own style. */
  style: string;
  fonts: readonly PageFont[];
}

const quoted = (text: string) => text.replaceAll('&', '&amp;').replaceAll('"', '&quot;').replaceAll('<', '&lt;');

async function fontRule({ family, weight = 400, font }: PageFont): Promise<string> {
  const data = await fontData(font);
  return data ? `@font-face{font-family:"${family}";font-weight:${weight};src:url(${data})}` : '';
}

/**
 * Inner scrolling would never let the page shrink again. The body keeps the space below the last paragraph, which would fall out of the
 * page's height.
 */
const frameStyle =
  'html{height:auto!important;overflow:hidden!important}body{display:flow-root;height:auto!important;min-height:0!important}';

/** The page as a document of its own, in which no script runs but ours. With the key, ours shows that it speaks. */
export async function enclose({ html, address, style, fonts }: PageContent, key: string): Promise<string> {
  const nonce = uuid4();
  const start = [
    '<meta charset="utf-8">',
    `<base href="${quoted(address)}">`,
    `<meta http-equiv="Content-Security-Policy" content="script-src 'nonce-${nonce}'">`,
    `<script nonce="${nonce}" data-key="${key}" src="${quoted(new URL('/frame.js', location.href).href)}"></script>`,
  ].join('');
  const rules = await Promise.all(fonts.map(fontRule));
  const end = `<style>${rules.join('')}${style}${frameStyle}</style>`;
  const opening = /<head(?:\s[^>]*)?>/i;
  if (!opening.test(html)) {
    return `<!doctype html><head>${start}${end}</head>${html}`;
  }
  return html.replace(opening, (head) => head + start).replace(/<\/head\s*>|<body/i, (next) => end + next);
}
