import { fontData } from '../fonts';

/** Provides a font of the app under the name that the page's style uses. */
export interface PageFont {
  family: string;
  weight?: number;
  /** The name under which the app has registered the font. */
  font: string;
}

export interface PageContent {
  html: string;
  /** The URL of the page. Its links and pictures may be relative to it. */
  address: string;
  /** CSS that overrides the page's own style. */
  style: string;
  fonts: readonly PageFont[];
}

async function fontRule({ family, weight = 400, font }: PageFont): Promise<string> {
  const data = await fontData(font);
  return data ? `@font-face{font-family:"${family}";font-weight:${weight};src:url(${data})}` : '';
}

/** Makes the page as high as its content. If it scrolled inside the iframe, its height could never shrink again. */
const frameStyle = 'html{height:auto!important;overflow:hidden!important}body{height:auto!important;min-height:0!important}';

/**
 * Elements that run code or lead the page to another address. Scripts in texts and attributes needn't be removed, because the app's Content
 * Security Policy blocks them.
 */
const FOREIGN = 'script, base, meta[http-equiv], iframe, object, embed';

/**
 * Returns the page as a separate document, with our script in place of its own ones. The key proves that a message comes from our script. A
 * Content Security Policy in the page could block its scripts, too, but then Safari also blocks ours.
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
  const textSize = `html{font-size:${getComputedStyle(document.documentElement).fontSize}}`; // the same text size as in the app
  page.head.append(make('style', {}, `${rules.join('')}${style}${textSize}${frameStyle}`));
  return `<!doctype html>${page.documentElement.outerHTML}`;
}
