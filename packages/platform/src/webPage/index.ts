export { type PageFont } from './enclosed';
export { WebFrame } from './WebFrame';
export { WebPage, type WebPageProps } from './WebPage';
