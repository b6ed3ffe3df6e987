export { type PageFont } from './enclosed';
export { WebPage, type WebPageProps } from './WebPage';
