export { PAGES, focusPages } from './pages';
