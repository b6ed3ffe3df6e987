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

async function fontRule({ family, weight = 400, font }: PageFont): Promise<string> {
  const data = await fontData(font);
  return data ? `@font-face{font-family:"${family}";font-weight:${weight};src:url(${data})}` : '';
}

/** Inner scrolling would never let the page shrink again. */
const frameStyle = 'html{height:auto!important;overflow:hidden!important}body{height:auto!important;min-height:0!important}';

/** What would run, or lead the page elsewhere. The app's own policy refuses scripts inside texts and attributes. */
const FOREIGN = 'script, base, meta[http-equiv], iframe, object, embed';

/**
 * The page as a document of its own, with our script in place of its own ones. With the key, ours shows that it speaks.
 * A policy in the page itself would do the same, but then Safari refuses our script, too.
 */
export async function enclose({ html, address, style, fonts }: PageContent, key: string): Promise<string> {
  const rules = await Promise.all(fonts.map(fontRule));
  const page = new DOMParser().parseFromString(html, 'text/html');
  for (const element of page.querySelectorAll(FOREIGN)) {
    element.remove();
  }
  const make = (name: string, attributes: Record<string, string>, text = '') => {
    const element = page.createElement(name);
    for (const [attribute, value] of Object.entries(attributes)) {
      element.setAttribute(attribute, value);
    }
    element.textContent = text;
    return element;
  };
  page.head.prepend(make('base', { href: address }), make('script', { src: new URL('/frame.js', location.href).href, 'data-key': key }));
  const textSize = `html{font-size:${getComputedStyle(document.documentElement).fontSize}}`; // as large as the app's
  page.head.append(make('style', {}, `${rules.join('')}${style}${textSize}${frameStyle}`));
  return `<!doctype html>${page.documentElement.outerHTML}`;
}
